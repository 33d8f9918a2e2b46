/** The catalogue is kept by platform, and the server sells on one only. */
export enum PlatformType {
  Mobile = 1,
}
