/*
 * Lists the values that IApplicationContext.OperatingSystem can report, with Unknown as default.
 */
namespace Vorn.Model;

public enum OperatingSystemDerivat
{
    Unknown = 0,
    Android = 1,
    KindleOs = 2,
    Ios = 3,
    Linux = 4,
    Windows = 5,
    MacOs = 6,
}
