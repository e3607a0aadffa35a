/*
 * Builds the raccoon's head as one SVG string, from the ears forward to the nose, and brings along
 * the gradient of its fur.
 */
namespace Pelmora.Content;

/// <summary>The raccoon's head, which can be told from afar by its mask.</summary>
partial class OwnVectors
{
    /// <summary>
    /// Ash needs the gradient defined in RaccoonHead.
    /// </summary>
    const string Ash = "url(#ash)", Snow = "#f6f8ff", Mask = "#2a2c44";

    /// <summary>
    /// The glints stand outside Both so that they fall to the left in both eyes: mirroring 44 would
    /// give 84, not 81.
    /// </summary>
    static string RaccoonHead => $"<defs>{Gradient("ash", "d8e0f0", "98a2bc", "5c6484")}</defs>"
        + Both(Fill("M22 46C8 24 14 6 30 10Q44 14 52 30Z", Ash, Black) + Fill("M25 38C18 26 20 16 30 18Q37 21 41 30Z", Mask))
        + Fill("M64 20Q92 18 104 44Q118 64 126 78Q112 80 108 88Q92 116 64 118Q36 116 20 88Q16 80 2 78Q10 64 24 44Q36 18 64 20Z", Ash, Black)
        + Both(Fill("M64 58L57 42Q38 36 26 54Q16 70 8 77Q20 79 24 86Q34 104 52 110L64 98Z", Snow) + Fill("M59 54Q42 46 30 60Q22 74 14 78Q26 85 37 83Q53 81 60 68Z", Mask))
        + Fill("M57 24Q64 20 71 24L68 62H60Z", Mask) + Fill("M64 70Q85 72 87 90Q83 109 64 111Q45 109 41 90Q43 72 64 70Z", Snow)
        + Both(Line("M45 66v.1", "#fff", 17) + Line("M47 67v.1", Black, 11)) + Line("M44 63v.1M81 63v.1", "#fff", 4)
        + Fill("M53 78Q64 71 75 78Q73 90 64 92Q55 90 53 78Z", Black) + Line("M59 79Q62 77 66 78", "#9aa4c4", 3) + Line("M64 92V97M51 98Q58 105 64 97Q70 105 77 98", Black, 3);
}
