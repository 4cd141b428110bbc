/*
 * Gives each log level its own bit, so that one mask can select several.
 */
namespace Logger;

[Flags]
public enum ELogLevel
{
    None = 0,
    Exception = 1,
    Error = 2,
    Assert = 4,
    Warning = 8,
    Log = 16,
}
