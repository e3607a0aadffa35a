namespace Nibo.UI;

using Pelmora.Engine;

/// <summary>Hides its object on platforms that it isn't meant for. The desktop counts as an Android device.</summary>
public sealed class PlatformActivator : Component
{
    public Platform targetPlatforms = (Platform)~0;

    [Flags]
    public enum Platform
    {
        Android = 1,
        iOS = 2,
        WSAPlayer = 4,
    }

    public bool IsValid => IsValidPlatform(GetCurrentPlatform());

    public static Platform GetCurrentPlatform() => Platform.Android;

    public bool IsValidPlatform(Platform platform) => (targetPlatforms & platform) != 0;

    protected override void OnEnable()
    {
        if (!IsValid)
            SceneObject.SetActive(false);
    }
}
