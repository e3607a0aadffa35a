namespace Pelmora.Content;

using Pelmora.Engine;
using SkiaSharp;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>Looks through whole bundles for what is missing or wrong in them, without making their pictures and sounds.</summary>
public static class ContentCheck
{
    public static IReadOnlyList<ContentBundle> Bundles => ContentCatalogue.All;

    public static IReadOnlyList<SceneObject> TemplatesOf(ContentBundle bundle) => BundleBuild.Rehearse(bundle).Templates;

    public static IReadOnlyList<string> ProblemsOf(ContentBundle bundle)
    {
        BundleBuild build = BundleBuild.Rehearse(bundle);
        IEnumerable<string> pictures = build.Pictures.Where(picture => !picture.IsOpaque).Select(ProblemOf).OfType<string>();
        return [.. build.Gaps, .. build.Templates.SelectMany(TemplateCheck.Problems), .. build.Templates.SelectMany(FindTwiceUsedReels),
            .. build.Templates.SelectMany(FindSilencedSounds), .. build.Templates.SelectMany(FindPartsShownTooLate),
            .. build.Templates.Where(HasDeafCross).Select(popup => $"The back key doesn't press the cross of {popup.Name}: add OnBackKey to it"), .. pictures.Distinct()];
    }

    static bool HasDeafCross(SceneObject template) =>
        template.GetComponent<PopupBehaviour>() is not null and not IBackable && template.GetComponentInChildren<BackKeyCatcher>(true) is null
        && template.GetComponentsInChildren<Button>(true).Exists(button => button.Name == "close");

    /// <summary>A field for the reels of a link or of respins that holds the main ones would only fail in the middle of the feature.</summary>
    static IEnumerable<string> FindTwiceUsedReels(SceneObject template) =>
        template.GetComponent<SlotMachine>() is not { } machine ? []
        : from part in template.GetComponentsInChildren<Component>(true)
          from slot in FieldRef.Of(part)
          where slot.Value == machine.reelGroup && slot.Field.DeclaringType!.Assembly != typeof(SlotMachine).Assembly
          where slot.Name.Contains("link", StringComparison.OrdinalIgnoreCase) || slot.Name.Contains("respin", StringComparison.OrdinalIgnoreCase)
          where !Omissions.IsLeftOut(part, slot.Name)
          select $"{slot} is the main reels: give it reels of its own with AddReels, or declare it with LeaveOut";

    /// <summary>What turns the other sounds down must not lie above those that belong to it.</summary>
    static IEnumerable<string> FindSilencedSounds(SceneObject template) =>
        from quiet in template.GetComponentsInChildren<Soundproof>(true)
        from sound in quiet.GetComponentsInChildren<SoundPlayer>(true)
        where sound.depth < quiet.depth
        select $"{quiet.Name} silences its own {sound.Name}: give that a depth of {quiet.depth}";

    /// <summary>What a clip would show only after its own end, such as the button of a popup, is never seen.</summary>
    static IEnumerable<string> FindPartsShownTooLate(SceneObject template) =>
        from animator in template.GetComponentsInChildren<Animator>(true)
        from state in animator.Controller?.states ?? []
        from track in state.clip?.tracks ?? []
        let last = track.curve.Keys.LastOrDefault()
        where track.property == AnimatedProperty.Active && last.Value > 0 && last.Time < Moments.Never && last.Time > state.clip!.length
        select $"{animator.Name} shows {track.path} at {last.Time} s of {state.name}, which has ended by then";

    /// <summary>Only its recipe knows which vector pictures it takes, so that is run, onto a canvas that keeps nothing.</summary>
    static string? ProblemOf(Picture picture)
    {
        using SKNoDrawCanvas nowhere = new(picture.PixelWidth, picture.PixelHeight);
        try { picture.Draw(nowhere); }
        catch (ArgumentException problem) { return problem.Message; }
        return null;
    }
}
