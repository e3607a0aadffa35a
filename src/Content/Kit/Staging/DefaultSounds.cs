/*
 * Finds the empty sound fields in a machine's own classes and gives each a clip or a player chosen
 * by the field's name. Fill drives it: it makes room in empty lists, lets Make fill each empty
 * place, and then raises the depth of short sounds. Make takes the first line of the table whose
 * pattern matches, so the order of the lines is part of the rule: a narrow pattern has to stand
 * before a wider one that would also match. Fields named after music skip the table's sound and
 * get an arrangement instead. Classes from the assemblies of SoundPlayer and Component are left
 * alone.
 */
namespace Pelmora.Content;

using System.Collections;
using System.Text.RegularExpressions;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Gives every sound field that a machine's own classes leave empty the sound that its name asks for.</summary>
static partial class DefaultSounds
{
    /// <summary>For lists whose length their class doesn't tell: one for each reel.</summary>
    const int UsualCount = 5;

    /// <summary>Semitones by which the sounds of a list rise.</summary>
    static readonly int[] rising = [0, 2, 4, 5, 7, 9, 11, 12];

    /// <summary>The first line that matches the field's name decides. Each is told the theme and the place in the list.</summary>
    static readonly (Regex Words, Func<Theme, int, SoundClip> Sound, bool Rises)[] choices =
    [
        Line("bell|siren|jing|scatterhit|scatterwin|linkhit|featurehit|trigger", (_, _) => Sounds.Alarm),
        Line("wheel.*spin|spin.*wheel|longspin|reeleffect|reelfx|expect|antic|almost|acc(?!e)|acces", (_, _) => Sounds.Anticipation),
        Line("scatter.*appear|appear.*scatter|^(sfx)?scatter(sound|sfx)?(list)?.?$", (_, i) => Sounds.ScatterLand(i + 1), false),
        Line("stop", Sounds.ReelStop, false),
        Line("wild.*appear|appear.*wild|sticky|expand|jackpot.*appear|appear.*jackpot", (_, _) => Sounds.WildLand),
        Line("appear|land|drop|bound|attach", (theme, _) => Sounds.Land(theme)),
        Line("trail.*(end|arrive)|arrive|moveend|movecomplete|collect|absorb|sum|receive|goal|add|gauge|(?<!jack)pot", (_, _) => Sounds.Collect),
        Line("trail|fly|move|sweep|nudge|swing|scale", (_, _) => Sounds.Fly),
        Line("thunder|lightning|bolt", (_, _) => Sounds.Lightning),
        Line("bomb|explo|destroy|shot|shake|fire", (_, _) => Sounds.Boom),
        Line("unlock|unock|reset|refill|rechar|recover", (_, _) => Sounds.Unlock),
        Line("gateclose|closesafe|lock|chain|merge", (_, _) => Sounds.Slam),
        Line("transit|gate|changescene", (_, _) => Sounds.Transition),

        // The fanfare is its popup's.
        Line("jackpot", (_, _) => Sounds.Collect),
        Line("grand", (_, _) => Sounds.Jackpot),
        Line("outro|ending|finish|endpopup|result|congrat|(free|link|bonus).*end", (_, _) => Sounds.FreeSpinsEnd),
        Line("(free|link|bonus|feature|super).*(start|intro|popup)|won", (_, _) => Sounds.FreeSpinsStart),
        Line("intro|retrigger|upgrade|levelup|full|max|complete", (_, _) => Sounds.LevelUp),
        Line("coin.*(count|cout)|count.*coin|counting|shower", (_, _) => Sounds.CoinShower),
        Line("count|reduce|tick|light", (_, _) => Sounds.Toggle),
        Line("spin|lever", (theme, _) => Sounds.SpinStart(theme)),
        Line("multi|hit|match", (_, _) => Sounds.WildLand),
        Line("win|pay", (_, _) => Sounds.Win(WinGrade.Mini)),
        Line("coin", (_, _) => Sounds.Coin),
        Line("pick|flip|change|shuffle|suffle|myster", (_, _) => Sounds.Flip),
        Line("button|click|press|touch", (_, _) => Sounds.Click),
        Line("close|hide|off", (_, _) => Sounds.PopupClose),
        Line("open|popup|show", (_, _) => Sounds.PopupOpen),
        Line("lose|fail|remove", (_, _) => Sounds.Error),
        Line("", (_, _) => Sounds.Magic),
    ];

    /// <summary>Whether the class plays the music of the base game itself.</summary>
    public static bool PlaysMusic(Component machine) =>
        ListFields(machine).Any(field => IsMusic(field.Name) && ArrangementOf(field.Name, 0) == Arrangement.Regular);

    /// <summary>
    /// Fields that already hold a sound keep it; only the depth of their players may change.
    /// </summary>
    public static void Fill(Component root, Theme theme)
    {
        // The owners are listed before anything is made, because Make adds players to them while
        // the loop runs.
        foreach (Component owner in root.GetComponentsInChildren<Component>(true).Where(IsMachinesOwn).ToList())
        {
            // Lists come first: an empty one has no places that the next loop could fill.
            foreach (AuthoredField list in ListFields(owner).Where(field => field.Shape.Element is not null))
                MakeRoom(owner, list);
            // A machine's class can inherit sound fields from a shared one. The declaring type is
            // checked as well, so that those stay empty.
            foreach (FieldRef place in FieldRef.Of(owner, lengthen: true).Where(place => place.IsEmpty && IsSound(place.Type) && IsMachinesOwn(place.Field.DeclaringType!)))
                place.Value = Make(place, theme);
            // The fields are read afresh to include the players made just now. A depth above 1 is
            // kept.
            foreach (SoundPlayer sound in FieldRef.Of(owner).Select(place => place.Value).OfType<SoundPlayer>().Where(BelongsToShow))
                sound.depth = Math.Max(sound.depth, 1);
        }
    }

    /// <summary>What a machine does while a popup celebrates is heard. Only long pieces, which would clash with the popup's, give way.</summary>
    static bool BelongsToShow(SoundPlayer sound) =>
        sound is { isBgm: false, playType: SoundPlayType.Once, AudioClip.Name: var name } && !LongPiece().IsMatch(name);

    /// <summary>
    /// Returns a clip or a player, whichever the field's type asks for. The last line of the table
    /// has an empty pattern, which matches every name, so the search can't come back with nothing.
    /// </summary>
    static object Make(FieldRef place, Theme theme)
    {
        string name = place.Field.Name.ToLowerInvariant();
        // The place in the list is the last number in brackets, so a name ending in "[3]" gives 3.
        // A single field has none and counts as 0.
        int index = Index().Match(place.Name) is { Success: true } found ? int.Parse(found.Groups[1].ValueSpan) : 0;
        (_, Func<Theme, int, SoundClip> sound, bool rises) = Array.Find(choices, choice => choice.Words.IsMatch(name));
        SoundClip clip = IsMusic(name) ? Sounds.Music(theme, ArrangementOf(name, index)) : sound(theme, index);
        if (place.Type == typeof(SoundClip))
            return clip;
        // Wheels share the anticipation clip with the reels, but get an ordinary player for it.
        bool isSuspense = clip.Name == Sounds.Anticipation.Name && !name.Contains("wheel", StringComparison.Ordinal);
        SoundPlayer player = IsMusic(name) ? place.Owner.MachineMusic(clip) : isSuspense ? place.Owner.Suspense() : place.Owner.Sound(clip);
        // Twelve semitones double the pitch. Place 3 in a rising list is 5 semitones up, about
        // 1.33 times the tuning; from place 7 on it stays at double. Lines that don't rise leave
        // the pitch at the tuning, and those for reel stops and scatters use the index to pick the
        // clip instead.
        if (!IsMusic(name) && !isSuspense)
            player.pitch = Sounds.Tuning(theme) * MathF.Pow(2, (rises ? rising[Math.Min(index, rising.Length - 1)] : 0) / 12f);
        // All places of a list share one field name, so a free name is asked for each player.
        return player.Named(Placing.FreeName(place.Owner, place.Field.Name));
    }

    /// <summary>
    /// Puts empty places into a list that has none, for Fill to find afterwards.
    /// </summary>
    static void MakeRoom(Component owner, AuthoredField list)
    {
        // A list with entries keeps its length, and so does one for which MinCount gives a number.
        if (list.Info.GetValue(owner) is ICollection { Count: > 0 } || FieldRef.MinCount(list.Info) > 0)
            return;
        // A music list gets one place for each arrangement, because its index can choose the
        // arrangement.
        Array room = Array.CreateInstance(list.Shape.Element!.Type, IsMusic(list.Name) ? Enum.GetValues<Arrangement>().Length : UsualCount);
        // The room is typed as Array, so it reaches the constructor as one argument. Typed as an
        // array of objects, it would be spread out into many.
        list.Info.SetValue(owner, list.Shape.Kind == ValueKind.Array ? room : Activator.CreateInstance(list.Shape.Type, room));
    }

    /// <summary>
    /// The name outranks the index, and bonus words outrank feature words: "freeWheelMusic" is
    /// Bonus, "freeMusic" is Feature. Only a name with neither goes by its place in the list, and
    /// places beyond Bonus stay at Bonus.
    /// </summary>
    static Arrangement ArrangementOf(string name, int index) =>
        Bonus().IsMatch(name) ? Arrangement.Bonus : Feature().IsMatch(name) ? Arrangement.Feature : (Arrangement)Math.Min(index, (int)Arrangement.Bonus);

    /// <summary>
    /// Despite its name it yields single sound fields too, which PlaysMusic needs. Fill picks out
    /// the lists itself.
    /// </summary>
    static IEnumerable<AuthoredField> ListFields(Component owner) =>
        AuthoredFields.Of(owner.GetType()).All.Where(field => IsSound((field.Shape.Element ?? field.Shape).Type) && IsMachinesOwn(field.Info.DeclaringType!));

    /// <summary>
    /// Compares exact types, so a field of a derived type isn't filled.
    /// </summary>
    static bool IsSound(Type type) => type == typeof(SoundPlayer) || type == typeof(SoundClip);

    /// <summary>
    /// Case is ignored because some callers pass the field's name as written and others pass it in
    /// lower case.
    /// </summary>
    static bool IsMusic(string name) => name.Contains("bgm", StringComparison.OrdinalIgnoreCase) || name.Contains("music", StringComparison.OrdinalIgnoreCase);

    static bool IsMachinesOwn(Component component) => IsMachinesOwn(component.GetType());

    /// <summary>The shared classes know what an empty sound field means.</summary>
    static bool IsMachinesOwn(Type type) => type.Assembly != typeof(SoundPlayer).Assembly && type.Assembly != typeof(Component).Assembly;

    /// <summary>
    /// The words are a case-sensitive pattern found anywhere in the name, so they must be written
    /// in lower case, as Make lowers the name before it searches.
    /// </summary>
    static (Regex, Func<Theme, int, SoundClip>, bool) Line(string words, Func<Theme, int, SoundClip> sound, bool rises = true) => (new Regex(words), sound, rises);

    [GeneratedRegex("^(jackpot|win-|free-spins-)")]
    private static partial Regex LongPiece();

    [GeneratedRegex(@"\[(\d+)\][^\[]*$")]
    private static partial Regex Index();

    /// <summary>
    /// Ignores case, since PlaysMusic and Make pass names in different forms.
    /// </summary>
    [GeneratedRegex("link|bonus|pick|wheel|respin|offer|match|map|mini", RegexOptions.IgnoreCase)]
    private static partial Regex Bonus();

    [GeneratedRegex("free|super|win|feature", RegexOptions.IgnoreCase)]
    private static partial Regex Feature();
}
