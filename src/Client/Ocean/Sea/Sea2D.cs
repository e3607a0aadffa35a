namespace Keltro.Ocean;

using System.Collections;
using Pelmora.Engine;

/// <summary>One sea with its scenery, its animations and its texts.</summary>
public class Sea2D : Component
{
    [Authored] string introMessage = "";

    public string IntroMessage => introMessage;

    /// <summary>Starts the prologue and tells how many seconds it takes.</summary>
    public float ShowPrologue() => 0;

    public IEnumerator ShowIntroRoutine()
    {
        yield break;
    }
}
