namespace SlotGame.Machine.S1049;

/// <summary>The way into the tower, and out of it.</summary>
public sealed class MegaBonusIntro1049 : Intro1049
{
    public void Show(Action? onStart) => Begin(onStart);
}
