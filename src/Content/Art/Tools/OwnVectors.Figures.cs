/*
 * Composes whole figures and the lion's head as SVG markup, one property per picture or part. A
 * property builds its string anew when it is read, which the picture table does while the class is
 * initialised. Parts are added from back to front, since what comes later covers what came before.
 * The statue and the dancer end with a head that is drawn for the full field of 128 units, shrunk
 * and moved onto the body by a transform.
 */
namespace Pelmora.Content;

/// <summary>Heads that have got a body: who stands beside a machine shouldn't hover.</summary>
partial class OwnVectors
{
    /// <summary>
    /// Jade refers to a gradient that Toad defines in its own defs, so another picture painted with
    /// it would have to carry that definition too. Moss and Wool are plain colours and work
    /// anywhere.
    /// </summary>
    const string Jade = "url(#jade)", Moss = "#04382e", Wool = "#fff6dc";

    /// <summary>On its haunches, with a coin in its mouth.</summary>
    static string Toad => $"<defs>{Gradient("jade", "c8ffd8", "2ec88a", "0a7a5a")}</defs>"
        + Both(Fill("M40 78Q12 70 6 98Q4 116 24 118H46Q54 104 40 78Z", Jade, Moss) + Fill("M4 116Q14 106 30 110Q42 112 44 120Q24 128 4 124Q0 120 4 116Z", Jade, Moss)
            + Line("M12 118v4M21 116v6M30 117v5", Moss, 3) + Line("M16 92Q20 82 30 82", "#d8ffe4", 4))
        + Fill("M64 40Q100 40 104 78Q106 118 64 120Q22 118 24 78Q28 40 64 40Z", Jade, Moss) + Fill("M64 70Q88 70 90 92Q88 116 64 116Q40 116 38 92Q40 70 64 70Z", "#e8ffd0")
        + Both(Fill("M38 82Q30 100 40 114Q34 118 36 125H60Q62 116 54 112Q54 98 56 86Z", Jade, Moss) + Line("M42 120v4M50 120v4", Moss, 3))
        + Fill("M64 30Q104 28 112 56Q114 80 64 84Q14 80 16 56Q24 28 64 30Z", Jade, Moss)
        + Both(Line("M37 32v.1", Moss, 28) + Line("M37 32v.1", "#ffd23a", 23) + Line("M38 30v6", Black, 9) + Line("M34 27v1", "#fff", 5))
        + Line("M20 60Q64 84 108 60M58 46v1M70 46v1", Moss, 4) + Both(Line("M24 46v1M32 56v1M46 44v1", "#f4ffb8", 6))
        + Fill("M46 76a18 16 0 1 0 36 0a18 16 0 1 0-36 0Z", Gold, Brown) + Fill("M58 70H70V82H58Z", "#a85400", Brown);

    /// <summary>With crook and flail in its crossed arms.</summary>
    static string PharaohStatue => Fill("M18 126Q18 84 42 76H86Q110 84 110 126Z", Gold, Brown) + Fill("M30 78Q64 66 98 78Q94 108 64 110Q34 108 30 78Z", "#14a8b0", Brown)
        + Line("M37 92Q64 108 91 92", "#e8283c", 5) + Line("M33 84Q64 98 95 84", "#fff2a0", 4)
        + Line("M40 126L88 70M88 126L40 70", Brown, 10) + Line("M40 126L88 70M88 126L40 70", "#1c50c0", 6) + Line("M88 70Q98 60 100 72", Brown, 9) + Line("M88 70Q98 60 100 72", "#ffc020", 5)
        + Line("M40 70L30 78M40 70L34 86M40 70L42 88", Brown, 6) + Line("M40 70L30 78M40 70L34 86M40 70L42 88", "#ffc020", 3)
        + Both(Fill("M14 126Q14 104 26 100Q52 104 70 108Q76 116 68 122Q48 122 36 126Z", Gold, Brown) + Line("M28 106V124M36 107V124", "#1c50c0", 4))
        + $"<g transform='translate(22 -5) scale(.66)'>{Pharaoh}</g>";

    /// <summary>
    /// The tail stands outside Both, so it shows on the right only. The head comes last and hides
    /// the upper edge of the body: its scale of .735 puts the middle at 64 * .735 + 17 = 64.04, so
    /// it stays centred.
    /// </summary>
    static string LionDancer => Line("M96 104Q122 108 118 84", Black, 14) + Line("M96 104Q122 108 118 84", "#ee2434", 9) + Fur(118, 80, 3, 4, 4, 11, "#ffc83a")
        + Both(Fill("M38 104H62V118H38Z", Red, Black) + Line("M40 110H60", "#ffd23a", 4) + Fur(50, 117, 11, 2, 5, 7, Wool, 180) + Fill("M34 120H62V127H34Z", Gold, Brown))
        + Fill("M32 78H96Q102 100 92 110H36Q26 100 32 78Z", Red, Black) + Line("M32 94Q64 106 96 94", "#ffd23a", 5) + Fur(64, 104, 28, 5, 9, 8, Wool, 180)
        + Both(Fill("M34 84Q14 88 14 104Q20 114 32 110Q42 104 46 92Z", Red, Black) + Fur(18, 106, 5, 5, 4, 9, Wool))
        + $"<g transform='translate(17 -3) scale(.735)'>{LionHead}</g>";

    /// <summary>
    /// Two rings of 18 balls lie under the face. The yellow one reaches 48 + 24 / 2 = 60 units to
    /// the side, the wool one 44 + 20 / 2 = 54, so a yellow rim stays visible. LionDancer uses this
    /// head as well, so a change here shows in two pictures.
    /// </summary>
    static string LionHead => Fur(64, 66, 48, 46, 18, 24, "#ffc83a") + Fur(64, 66, 44, 42, 18, 20, Wool)
        + Both(LionEar)
        + Fill("M64 12Q104 12 108 52Q110 78 98 88H30Q18 78 20 52Q24 12 64 12Z", Red, Black)
        + Fill("M26 84Q64 72 102 84Q104 120 64 122Q24 120 26 84Z", "#7a0a24", Black) + Fill("M44 108Q48 95 64 99Q80 95 84 108Q78 118 64 118Q50 118 44 108Z", "#ff7a94", Black)
        + Fill("M36 86H49L44 102ZM92 86H79L84 102Z", "#fff", Black) + Fur(64, 111, 37, 8, 10, 12, Wool, 180) + Fur(64, 80, 43, 6, 12, 13, Wool, 180)
        + Line("M28 70Q36 78 44 72M100 70Q92 78 84 72M36 24Q46 17 52 20M92 24Q82 17 76 20", "#ffd23a", 4)
        + Both(LionEye)
        + Fill("M54 28Q56 2 68 2Q66 12 74 28Z", Gold, Brown) + Line("M58 20h12M60 12h8", "#a85400", 3)
        + Fill("M52 37a12 11 0 1 0 24 0a12 11 0 1 0-24 0Z", Gold, Brown) + Fill("M56 37a8 7 0 1 0 16 0a8 7 0 1 0-16 0Z", "#c8f4ff") + Line("M61 35l4 -2", "#fff", 4)
        + Fill("M57 56Q64 51 71 56Q74 66 84 70Q86 82 74 80Q64 86 54 80Q42 82 44 70Q54 66 57 56Z", Gold, Brown) + Line("M51 74q4 -4 7 1M77 74q-4 -4 -7 1", Brown, 4) + Line("M61 60Q64 58 67 60", "#fff6c0", 4);

    /// <summary>The left ear of the lion that people dance in.</summary>
    static string LionEar => Fill("M30 40Q2 38 6 12Q24 8 40 24Z", Red, Black) + Fill("M28 34Q12 32 13 18Q24 18 34 27Z", Gold);

    /// <summary>
    /// The left eye, around x = 41; Both puts the other around 87. The pupil is at 43, a little
    /// towards the nose. The lid has to follow the eyeball to cover its top. The negative angle
    /// takes the brow's fur over the top of its ellipse, as y grows downwards.
    /// </summary>
    static string LionEye => Fill("M24 54a17 17 0 1 0 34 0a17 17 0 1 0-34 0Z", Gold, Brown) + Fill("M27 54a14 14 0 1 0 28 0a14 14 0 1 0-28 0Z", "#fff")
        + Line("M43 56v1", Black, 15) + Line("M40 52v1", "#fff", 5) + Fill("M24 52Q26 36 42 37Q56 38 58 52Q42 42 24 52Z", "#14b878", Black)
        + Fur(39, 45, 17, 13, 7, 9, Wool, -165);
}
