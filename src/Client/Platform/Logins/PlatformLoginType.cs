namespace Keltro.Platform;

/// <summary>The platforms that an account can be connected to; also used as flags.</summary>
[Flags]
public enum PlatformLoginType
{
    None = 0,
    Facebook = 1,
    Apple = 2,
}
