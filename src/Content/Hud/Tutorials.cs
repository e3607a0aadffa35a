namespace Pelmora.Content;

using Keltro.Tutorial;

/// <summary>The chapters of the tutorial.</summary>
public static class Tutorials
{
    public static readonly ContentBundle Bundle = new("tutorial", bundle => bundle.Add(TutorialSystem.INFO_NAME, new TutorialInfo()));
}
