namespace Keltro;

using System.Collections;
using Keltro.Lobby;
using Pelmora.Engine;

/// <summary>Put on a button in the aquarium, it opens the screenshot contest.</summary>
public sealed class SocialPopupTestButton : Component
{
    public float openDelay = 0.2f;

    Routine? opening;

    public void TestSocialPopup() => opening ??= StartRoutine(Open());

    IEnumerator Open()
    {
        yield return Wait.Seconds(openDelay);
        opening = null;
        SceneObject.FindFirst<OceanLobby>()?.OpenSocial();
    }
}
