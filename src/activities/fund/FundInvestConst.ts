/** The pages of the fund's window. */
export const FundInvestConst = { PAGE_LOGIN: 1 } as const;
