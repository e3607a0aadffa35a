/*
 * Draws the panther as SVG markup, as a head alone or sitting with that same head on its body.
 * Both pictures paint the coat with one gradient, which is kept apart in FurColors and put in
 * front once by the picture table.
 */
namespace Pelmora.Content;

/// <summary>The black panther: its head, and all of it, sitting with a jewel around its neck.</summary>
partial class OwnVectors
{
    /// <summary>
    /// Coat works only in a picture that starts with FurColors; the other three are plain colours.
    /// </summary>
    const string Coat = "url(#fur)", Sheen = "#6256b4", Dusk = "#483c94", Night = "#0c0820";

    /// <summary>
    /// Kept out of PantherHead because SittingPanther contains that head: the id fur is then
    /// defined once in either picture.
    /// </summary>
    static string FurColors => $"<defs>{Gradient("fur", "6254b0", "2a2054", "0c0822")}</defs>";

    /// <summary>
    /// The jaw comes before the muzzle and the fangs, and the eyes go from iris to slit, glint and
    /// lid, so that each covers the last.
    /// </summary>
    static string PantherHead => Both(Fill("M20 50C0 26 8 8 26 10Q44 14 54 30Z", Coat, Night) + Fill("M22 38C13 26 16 16 27 18Q36 20 42 29Z", "#7c3884"))
        + Fill("M64 18Q86 16 98 32Q114 48 114 68Q112 86 98 98Q90 123 64 124Q38 123 30 98Q16 86 14 68Q14 48 30 32Q42 16 64 18Z", Coat, Night)
        + Both(Fill("M59 23Q43 24 37 36Q30 42 28 49Q44 40 58 50Z", Sheen) + Fill("M18 68Q19 83 34 92Q28 80 30 74Z", Dusk)) + Fill("M57 48Q64 44 71 48L78 80H50Z", Dusk)
        + Fill("M40 98Q64 88 88 98Q89 119 64 120Q39 119 40 98Z", "#7a0a2c", Night) + Fill("M48 112Q64 101 80 112Q75 119 64 119Q53 119 48 112Z", "#ff6a8c")
        + Both(Fill("M44 98H56L51 115Z", "#fff", Night) + Fill("M54 119L57 110L61 119Z", "#fff")) + Both(Fill("M64 84Q50 77 39 85Q32 96 41 102Q54 105 64 96Z", "#40358a", Night))
        + Fill("M49 78Q64 72 79 78Q79 87 64 93Q49 87 49 78Z", "#f0688e", Night) + Line("M57 80Q64 78 70 80", "#ffd0dc", 3)
        + Both(Fill("M21 54Q40 50 58 68Q50 76 37 73Q23 69 21 54Z", Gold, Night) + Fill("M43 56Q50 66 45 74Q38 66 43 56Z", Night) + Line("M37 62v1", "#fff", 4)
            + Line("M20 51Q40 46 58 65", Night, 5) + Line("M46 91v.1M41 95v.1M50 97v.1", "#b8a8ff", 2));

    /// <summary>
    /// Goes from the tail over haunches, chest and forelegs to the jewel. The head follows at 64 *
    /// .5625 + 28 = 64, exactly in the middle.
    /// </summary>
    static string SittingPanther => Line("M84 118Q122 122 116 92Q106 70 118 46", Night, 15) + Line("M84 118Q122 122 116 92Q106 70 118 46", "#2a2054", 10)
        + Line("M109 108Q116 102 112 90Q103 70 114 50", Sheen, 3) + Both(Fill("M44 124Q14 128 16 104Q20 84 42 78Z", Coat, Night) + Line("M22 104Q24 92 34 87", Sheen, 4))
        + Fill("M42 44H86Q100 62 96 84L88 122H40L32 84Q28 62 42 44Z", Coat, Night) + Both(Fill("M38 62Q33 74 38 88Q48 82 47 66Z", Sheen)) + Line("M64 84V104", Dusk, 4)
        + Both(Fill("M40 84Q44 104 36 114Q28 120 32 126H58Q62 122 59 114Q56 100 60 84Q50 76 40 84Z", Coat, Night) + Line("M47 86Q50 98 47 110", Sheen, 4)
            + Line("M37 121v3M45 121v3M53 121v3", "#e8e0ff", 3))
        + Fill("M40 60Q64 78 88 60L89 70Q64 90 39 70Z", Gold, Brown) + Fill("M64 69L74 80L64 93L54 80Z", Red, Brown) + Line("M60 79L63 75", "#fff", 3)
        + $"<g transform='translate(28 -4) scale(.5625)'>{PantherHead}</g>";
}
