/*
 * Goes through the pictures, type and sounds that belong to the bundle and asks for each in the
 * varieties wanted. Fill is handed to the bundle as its Stock and drops what the calls return: it
 * is the asking that counts. Loops over enums and name lists take up new members by themselves,
 * while the sizes and signs of round buttons are listed by hand.
 */
namespace Pelmora.Content;

/// <summary>What every screen shares: type, controls, treasures, light and all sounds but the music. Comes with the program.</summary>
public static class SharedBundle
{
    public static readonly ContentBundle Bundle = new("house", _ => { }) { IsBuiltIn = true, Stock = Fill };

    static void Fill()
    {
        _ = (Fonts.Title, Fonts.Text, Fonts.Strong);
        foreach (Tone tone in Enum.GetValues<Tone>())
        {
            foreach (Press press in Enum.GetValues<Press>())
                Art.Button(tone, press);
            _ = (Art.Panel(tone), Art.Well(tone), Art.Pill(tone), Art.Plate(tone), Art.Track(tone), Art.Fill(tone), Art.Knob(tone), Art.Badge(tone));
            _ = (Art.Ribbon(tone), Art.Gem(tone), Art.Star(tone), Art.Balloon(tone), Art.Beak(tone));
        }
        // Each row is a tone, sign and size that go together, and is asked for in every state of
        // Press. A round button in another combination isn't covered by this table.
        foreach ((Tone tone, string sign, float size) in (ReadOnlySpan<(Tone, string, float)>)[
            (Tone.Red, "close", 64), (Tone.Blue, "back", 72), (Tone.Blue, "next", 72), (Tone.Blue, "info", 72), (Tone.Blue, "settings", 72), (Tone.Blue, "share", 72),
            (Tone.Blue, "menu", 72), (Tone.Teal, "plus", 62), (Tone.Teal, "minus", 62)])
            foreach (Press press in Enum.GetValues<Press>())
                Art.RoundButton(tone, sign, size, press);
        foreach (string sign in Art.SignNames)
            Art.Sign(sign);
        foreach (bool on in (ReadOnlySpan<bool>)[false, true])
            _ = (Art.Switch(on), Art.Check(on), Art.Tab(on), Art.Chest(on));
        _ = (Art.Popup(), Art.Coin(), Art.Pearl(), Art.Ticket());
        _ = (Art.White(), Art.Glow(), Art.Rays(), Art.Sparkle(), Art.Bubble(), Art.Shadow(), Art.Trail(), Art.Shaft(), Art.Caustics());
        for (int frame = 0; frame < 6; frame++)
            Art.TurningCoin(frame);
        WinLetters.Stock();
        // Names that begin with "music-" are passed over, so music stays out of this bundle.
        foreach (string sound in Sounds.Names.Where(name => !name.StartsWith("music-")))
            Sounds.Get(sound);
        _ = Sounds.Afterglow;
    }
}
