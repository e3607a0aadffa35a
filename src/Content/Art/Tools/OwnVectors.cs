/*
 * Builds small SVG pictures as strings and hands them out by name. Find looks a name up in a table
 * whose bodies are put together once, when the class is initialised, and sets the shared gradients
 * before the body it found. The bodies come from a few helpers: Fill and Line write a path
 * element, Both mirrors a half, and Fur, Neck and Bar combine these into larger shapes. SVG paints
 * in document order, so what comes later in a sum of strings lies on top. The result has no svg
 * root element, so its user has to supply one.
 */
namespace Pelmora.Content;

/// <summary>Pictures that the vector set lacks, drawn in its manner on the same field of 128 by 128.</summary>
static partial class OwnVectors
{
    /// <summary>
    /// Gold, Steel, Red and Leather are not colours but references to gradients by id, so their ids
    /// must match those in the gradients field; rename one and the other has to follow. Brown and
    /// Black are plain colours, used mainly for edges and dark details. The green gradient has no
    /// constant and is spelled out as url(#green) where it is needed.
    /// </summary>
    const string Gold = "url(#gold)", Steel = "url(#steel)", Red = "url(#red)", Leather = "url(#leather)", Brown = "#6a2a00", Black = "#241a30";

    /// <summary>
    /// Find puts these five definitions in front of a picture whether it uses them or not, so a
    /// body may refer to them without carrying them. A gradient that belongs to one animal, such as
    /// jade or ash, is defined with that animal instead. Its id must differ from these, because ids
    /// hold for a whole SVG document. The colours go without the #, which Gradient adds.
    /// </summary>
    static readonly string gradients = Gradient("gold", "fff2a0", "ffc020", "d97800") + Gradient("steel", "ffffff", "b4c4dc", "5c7090")
        + Gradient("red", "ff8a70", "ee2434", "9a0c28") + Gradient("leather", "d89450", "a05c28", "6a3414")
        + Gradient("green", "dcff9a", "6ad83a", "1f8a2c");

    /// <summary>
    /// The bodies are built while the class is initialised, so what they read must be ready by
    /// then: methods, constants and computed properties are, but a static field in another file of
    /// the class might still be null, as C# fixes no order between files. Names are matched with
    /// their case, and a name entered twice raises no error: the later body replaces the earlier.
    /// In laurel, leaves 0 to 6 turn by 20 to 140 degrees, leaves 7 to 13 by -20 to -140. In
    /// beehive, coil (50, 6) ends at 28 and the next starts at 22, so they overlap.
    /// </summary>
    static readonly Dictionary<string, string> all = new()
    {
        ["seven"] = Fill("M16 10H114V34Q76 68 74 120H32Q38 70 76 40H40V50H16Z", Gold, Brown) + Fill("M23 17H107V31Q70 64 67 113H40Q46 70 92 33H33V43H23Z", Red),
        ["tricorn"] = Fill("M2 84Q20 74 28 50Q40 22 64 22Q88 22 100 50Q108 74 126 84Q100 104 64 90Q28 104 2 84Z", "#3a2c50", Black)
            + Line("M5 82Q22 72 30 50Q42 25 64 25Q86 25 98 50Q106 72 123 82", Gold, 6) + Line("M50 64L78 80M78 64L50 80", "#fff", 5)
            + Fill("M52 52A12 12 0 1 1 76 52L71 64H57Z", "#fff") + Line("M59 52v1M69 52v1", Black, 6),
        ["cowboy-hat"] = Fill("M34 78L40 34Q48 22 64 32Q80 22 88 34L94 78Z", Leather, Brown) + Fill("M36 62Q64 72 92 62L94 78H34Z", Red)
            + Fill("M2 60Q20 82 64 78Q108 82 126 60Q126 100 64 100Q2 100 2 60Z", Leather, Brown),
        ["sombrero"] = Fill("M42 76Q46 16 64 16Q82 16 86 76Z", Gold, Brown) + Fill("M44 56Q64 64 84 56L86 76H42Z", Red)
            + Fill("M2 70Q64 84 126 70Q120 102 64 102Q8 102 2 70Z", Gold, Brown) + Line("M14 80l10 9 10-6 10 10 10-8 10 9 10-9 10 8 10-10 10 6 10-9", "#14a060", 4),
        ["paper-donkey"] = Line("M108 66Q122 66 122 88", Black, 11) + Line("M108 66Q122 66 122 88", "#ff5aa8", 6)
            + Fill("M36 28L34 4L46 8L50 24L56 4L66 10L62 32V62H110V122H90V102H60V122H38V60H14Q4 58 6 46Q10 34 36 28Z", "#ffd23a", Black)
            + Fill("M36 28L34 4L46 8L50 24L56 4L66 10L62 32Z", "#ff5aa8") + Fill("M38 52H62V66l-6 5-6-5-6 5-6-5Z", "#ff7a2a")
            + Fill("M38 88H110V100l-6 5-6-5-6 5-6-5-6 3-6-3-6 3-6-3-6 5-6-5-6 5-6-5Z", "#9a4cf0") + Fill("M38 76H110V88l-6 5-6-5-6 5-6-5-6 5-6-5-6 5-6-5-6 5-6-5-6 5-6-5Z", "#20d0b0")
            + Fill("M38 113H60V122H38ZM90 113H110V122H90Z", "#ff5aa8") + Fill("M68 62H100V78Q84 92 68 78Z", Red, Black) + Fill("M18 35V60H14Q4 58 6 46Q8 39 18 35Z", "#fff")
            + Line("M36 28L34 4L46 8L50 24L56 4L66 10L62 32V62H110V122H90V102H60V122H38V60H14Q4 58 6 46Q10 34 36 28Z", Black, 3)
            + Line("M40 41v1", "#fff", 15) + Line("M38 41v1", Black, 8) + Line("M12 47v1M16 55q10 2 14-3", Black, 3),
        ["glass-bubble"] = Fill("M6 64a58 58 0 1 0 116 0a58 58 0 1 0-116 0Z", "#58b8ff", "#d8f6ff") + Fill("M14 60a50 48 0 1 0 100 0a50 48 0 1 0-100 0Z", "#1c74e0")
            + Line("M24 54Q30 28 56 22", "#fff", 9) + Line("M92 30v1", "#fff", 8) + Line("M46 104Q70 112 92 96", "#a8e8ff", 5),
        ["green-alien"] = Line("M40 24L30 6M88 24L98 6", "#1c5a1a", 7) + Line("M29 6v1M99 6v1", "#ffd23a", 13)
            + Fill("M64 124Q20 98 10 58Q6 14 64 13Q122 14 118 58Q108 98 64 124Z", "url(#green)", "#14501c") + Line("M24 44Q30 26 50 22", "#f4ffd8", 7)
            + Fill("M19 56Q38 50 56 76Q55 92 42 88Q20 80 19 56Z", Black) + Fill("M109 56Q90 50 72 76Q73 92 86 88Q108 80 109 56Z", Black) + Line("M31 64l5 5M87 68l5 -4", "#fff", 8)
            + Line("M52 103Q64 112 76 103", "#14501c", 5),
        ["lucky-ball"] = Fill("M4 66a60 59 0 1 0 120 0a60 59 0 1 0-120 0Z", Gold, Brown) + Fill("M22 26Q64 8 106 26Q86 36 64 36Q42 36 22 26Z", "#fff") + Fill("M27 113Q64 98 101 113Q64 136 27 113Z", "#fff")
            + Fill("M26 72a38 37 0 1 0 76 0a38 37 0 1 0-76 0Z", "#fff", Brown) + Line("M50 62v9M78 62v9", Black, 11) + Line("M48 62v1M76 62v1", "#fff", 4)
            + Fill("M45 80Q64 86 83 80Q82 102 64 102Q46 102 45 80Z", "#8a1030", Black) + Fill("M52 94Q64 88 76 94Q71 101 64 101Q57 101 52 94Z", "#ff6a80")
            + Line("M37 78h1M90 78h1", "#ffa0b4", 9) + Line("M14 54Q18 42 26 34", "#fff8d0", 6),
        ["beehive"] = string.Concat(new (int Left, int Top)[] { (50, 6), (36, 22), (22, 40), (12, 58), (6, 77), (6, 96) }
            .Select(coil => Fill($"M{coil.Left + 8} {coil.Top}H{120 - coil.Left}Q{130 - coil.Left} {coil.Top + 11} {120 - coil.Left} {coil.Top + 22}H{coil.Left + 8}Q{coil.Left - 2} {coil.Top + 11} {coil.Left + 8} {coil.Top}Z", Gold, Brown)))
            + Fill("M46 118V100Q46 82 64 82Q82 82 82 100V118Z", "#4a1c00", Brown) + Line("M24 104h8M24 86h10M30 68h10M40 50h9M52 32h7", "#fff4c0", 5),
        ["chef-hat"] = Fill("M36 104V72Q10 66 14 44Q20 24 42 30Q50 10 68 12Q84 14 88 30Q110 26 114 46Q116 68 92 72V104Z", "#fff", "#8ca0bc")
            + Line("M37 86H91M52 72V56M76 72V56", "#b8c8dc", 4),
        ["wizard-hat"] = Fill("M32 92Q50 50 56 14Q76 2 98 22Q80 20 78 34L96 92Z", "#6a3cd0", Black) + Fill("M4 98Q64 72 124 98Q64 120 4 98Z", "#5428b0", Black)
            + Fill("M38 76Q64 68 91 76L94 87Q64 79 34 87Z", Gold) + Fill("M66 40l4 9 9 1-7 6 2 9-8-5-8 5 2-9-7-6 9-1Z", Gold),
        ["miner-helmet"] = Fill("M16 84Q14 26 64 22Q114 26 112 84Z", Gold, Brown) + Fill("M52 16H76L80 84H48Z", Gold, Brown) + Line("M28 66Q32 44 44 36", "#fff6c0", 6)
            + Fill("M4 86Q64 66 124 86Q128 102 114 102Q64 88 14 102Q0 102 4 86Z", Gold, Brown)
            + Line("M64 54v.1", Black, 45) + Line("M64 54v.1", "#b4c4dc", 38) + Line("M64 54v.1", "#5ce0ff", 27) + Line("M64 54v.1", "#f4ffff", 17),
        ["horned-helmet"] = Fill("M32 80Q-4 70 8 16Q16 54 40 56ZM96 80Q132 70 120 16Q112 54 88 56Z", "#fff4d8", "#8a7050")
            + Fill("M26 92Q26 36 64 36Q102 36 102 92Z", Steel, Black) + Fill("M22 84H58V34H70V84H106V100H22Z", Gold, Brown),
        ["laurel"] = string.Concat(Enumerable.Range(0, 14).Select(i => $"<g transform='rotate({(i < 7 ? 20 + i * 20 : 120 - i * 20)} 64 60)'>"
            + Fill(i < 7 ? "M70 112Q54 94 38 104Q48 112 60 112Q46 116 42 126Q60 128 70 112Z" : "M58 112Q74 94 90 104Q80 112 68 112Q82 116 86 126Q68 128 58 112Z", Gold, Brown) + "</g>")),
        ["knight"] = Fill("M60 30Q56 0 90 3Q122 8 122 58Q110 40 100 42Q104 30 88 26Q76 24 74 34Z", Red, "#6a0820")
            + Fill("M12 126Q16 104 40 102H88Q112 104 116 126Z", Steel, Black) + Fill("M28 66Q28 24 64 24Q100 24 100 66V96Q84 114 64 116Q44 114 28 96Z", Steel, Black)
            + Fill("M24 54Q64 64 104 54V76Q84 82 70 82V114H58V82Q44 82 24 76Z", Gold, Brown) + Fill("M33 63L59 68V75L33 71ZM95 63L69 68V75L95 71Z", Black)
            + Fill("M59 22H69V58H59Z", Gold, Brown) + Line("M40 88v8M49 90v11M88 88v8M79 90v11", Black, 3),
        ["desert-queen"] = Fill("M14 126Q2 84 18 50Q30 16 64 14Q98 16 110 50Q126 84 114 126Z", "#16b0c4", Black)
            + Fill("M26 126Q16 84 30 54Q40 30 64 28Q88 30 98 54Q112 84 102 126Z", "#1e1230")
            + Fill("M53 92H75V112H53Z", "#b87444")
            + Fill("M24 126Q28 108 52 106Q64 118 76 106Q100 108 104 126Z", "#d82c6c", Black)
            + Fill("M42 110Q64 128 86 110L90 115Q64 136 38 115Z", Gold, Brown)
            + Fill("M37 60Q37 34 64 34Q91 34 91 60Q91 80 78 93Q64 104 50 93Q37 80 37 60Z", "#e2a46c", "#7a3c1c")
            + Fill("M34 72Q30 34 64 30Q98 34 94 72Q90 50 64 40Q38 50 34 72Z", "#1e1230")
            + Line("M42 59Q49 53 59 57M86 59Q79 53 69 57", "#1e1230", 3)
            + Fill("M41 68Q50 58 60 69Q50 75 41 68ZM87 68Q78 58 68 69Q78 75 87 68Z", "#fff")
            + Line("M51 67v.1M77 67v.1", "#0c9a84", 9) + Line("M51 67v.1M77 67v.1", Black, 5) + Line("M49 65v.1M75 65v.1", "#fff", 2)
            + Line("M37 65L41 68Q50 58 60 68M91 65L87 68Q78 58 68 68", Black, 3)
            + Line("M64 72L62 79Q64 81 67 79", "#a85c30", 2)
            + Fill("M53 84Q60 84 64 86Q68 84 75 84Q64 100 53 84Z", "#d8284c", "#7a1028")
            + Line("M44 79h1M83 79h1", "#f08a70", 7)
            + Fill("M32 50Q40 30 64 28Q88 30 96 50L92 54Q64 36 36 54Z", Gold, Brown)
            + Fill("M48 32Q46 18 54 22Q58 4 64 2Q70 4 74 22Q82 18 80 32Q64 27 48 32Z", Gold, Brown)
            + Line("M64 22v.1", Brown, 13) + Line("M64 22v.1", "#2a8cff", 10) + Line("M62 20v.1", "#e8faff", 3)
            + Line("M64 38v5", Gold, 2) + Line("M64 46v1", "#e8283c", 6)
            + Line("M35 80v2M93 80v2", "#6a2a00", 9) + Line("M35 80v2M93 80v2", "#ffd23a", 6) + Line("M35 90v.1M93 90v.1", "#2a8cff", 6),
        ["pharaoh"] = Pharaoh,
        ["pharaoh-statue"] = PharaohStatue,
        ["toad"] = Toad,
        ["sphinx"] = Line("M104 112Q126 104 118 86Q114 76 122 68", Brown, 11) + Line("M104 112Q126 104 118 86Q114 76 122 68", "#ffb020", 6)
            + Fill("M20 125Q2 98 28 76Q44 64 64 64Q84 64 100 76Q126 98 108 125Z", Gold, Brown) + Fill("M34 78Q64 66 94 78Q88 104 64 106Q40 104 34 78Z", "#14a8b0", Brown)
            + Line("M42 92Q64 104 86 92", "#e8283c", 5)
            + Fill("M58 125V100Q56 92 46 92Q36 94 36 104V112Q26 114 26 125ZM70 125V100Q72 92 82 92Q92 94 92 104V112Q102 114 102 125Z", Gold, Brown)
            + Line("M36 119v5M46 119v5M82 119v5M92 119v5", Brown, 3) + $"<g transform='translate(20.5 -3) scale(.68)'>{Pharaoh}</g>",
        ["sphinx-book"] = Fill("M10 24H118Q126 24 126 32V106Q126 114 118 114H76Q64 124 52 114H10Q2 114 2 106V32Q2 24 10 24Z", Red, "#5a0a1c")
            + Fill("M2 46V32Q2 24 10 24H24ZM126 46V32Q126 24 118 24H104ZM2 92V106Q2 114 10 114H24ZM126 92V106Q126 114 118 114H104Z", Gold, Brown)
            + Fill("M64 110Q38 94 10 106V100H118V106Q90 94 64 110Z", "#e0b060", Brown) + Fill("M64 24Q38 6 10 20V101Q38 88 64 105ZM64 24Q90 6 118 20V101Q90 88 64 105Z", "#fff0c0", Brown)
            + Fill("M64 24Q61 21 57 19.5V101Q61 103 64 105Q67 103 71 101V19.5Q67 21 64 24Z", "#e8c078")
            + Fill("M16 53Q32 36 51 53Q34 66 16 53Z", "#fff", "#1440a8") + Line("M34 52v1", "#1440a8", 13) + Line("M33 50v1", "#8af0ff", 4)
            + Line("M15 42Q32 26 52 42M30 63L27 79M40 62Q48 80 36 82", "#1440a8", 5) + Line("M92 56V86M80 62H104M92 56Q78 44 84 34Q92 26 100 34Q106 44 92 56", "#d81c34", 7),
        ["treasure-map"] = Fill("M10 22L44 14L82 24L118 14L114 60L120 106L84 114L46 104L8 114L14 66Z", "#f6dc9c", "#8a5424") + Fill("M44 16L82 25L84 112L46 103Z", "#e6c47c")
            + Fill("M24 70Q26 38 56 40Q76 28 100 42Q110 70 92 88Q70 82 56 94Q30 96 24 70Z", "#8cc460", "#4c8040")
            + "<path d='M36 78Q46 52 58 68T80 60' fill='none' stroke='#6a2a00' stroke-width='4' stroke-dasharray='6 5'/>" + Line("M80 44L98 62M98 44L80 62", "#d81c2c", 7),
        ["pearl"] = Fill("M44 100L6 56Q2 34 22 32Q26 12 46 16Q64 0 82 16Q102 12 106 32Q126 34 122 56L84 100Z", "#ff9ab8", "#a02c5c")
            + Line("M22 34L52 92M46 18L60 88M82 18L68 88M106 34L76 92", "#e0648c", 3) + Fill("M10 92Q64 76 118 92Q108 122 64 122Q20 122 10 92Z", "#f078a0", "#a02c5c")
            + Fill("M36 73A28 28 0 1 1 36 74Z", Steel, "#5c7090") + Line("M54 62v1", "#fff", 14),
        ["gold-bars"] = Bar(2, 80) + Bar(64, 80) + Bar(33, 42),
        ["ingot"] = Fill("M36 62Q38 26 64 26Q90 26 92 62Z", Gold, Brown) + Fill("M4 44Q34 66 64 64Q94 66 124 44Q118 104 64 104Q10 104 4 44Z", Gold, Brown)
            + Line("M22 68Q64 88 106 68", "#fff6c0", 4),
        ["horseshoe"] = Fill("M18 10H48V22Q32 52 38 74Q46 96 64 96Q82 96 90 74Q96 52 80 22V10H110V24H104Q122 58 112 86Q98 122 64 122Q30 122 16 86Q6 58 24 24H18Z", Gold, Brown)
            + Line("M29 44v1M25 68v1M35 94v1M64 109v1M93 94v1M103 68v1M99 44v1", Brown, 6),
        ["safe"] = Fill("M20 112H38V124H20ZM90 112H108V124H90Z", Black) + Fill("M10 8H118V114H10Z", Steel, Black) + Fill("M22 20H106V102H22Z", "#4c6088", Black)
            + Fill("M36 61A28 28 0 1 1 36 62Z", Gold, Brown) + Line("M64 40V82M46 50L82 72M82 50L46 72", Brown, 5) + Line("M64 61v1", "#fff2a0", 16) + Line("M20 32v12M20 78v12", "#ffc020", 8),
        ["pot-of-gold"] = Fill("M20 52Q26 26 44 28Q54 8 72 18Q92 14 96 32Q108 36 108 52Z", Gold, Brown) + Line("M40 40h12M62 30h12M74 42h12", "#fff6c0", 5)
            + Fill("M22 60Q0 96 30 114L26 124H42L46 120H82L86 124H102L98 114Q128 96 106 60Z", "#3c3454", Black) + Fill("M12 48H116V62H12Z", "#5c5478", Black) + Line("M28 76Q22 92 34 102", "#9890b8", 5),
        ["totem"] = Fill("M2 24L40 30V56Q10 52 2 24ZM126 24L88 30V56Q118 52 126 24Z", Red, Brown) + Fill("M36 6H92V124H36Z", Leather, Brown)
            + Fill("M36 6H92V16H36ZM36 62H92V72H36Z", "#14b0a8", Brown) + Line("M51 30v1M77 30v1M51 86v1M77 86v1", "#fff", 17) + Line("M51 30v1M77 30v1M51 86v1M77 86v1", Black, 7)
            + Fill("M54 38H74L64 60Z", Gold, Brown) + Fill("M44 102H84V116H44Z", "#fff", "#b01c28") + Line("M54 103v12M64 103v12M74 103v12", "#b01c28", 2),
        ["spyglass"] = "<g transform='rotate(-38 64 64)'>" + Fill("M0 55H34V73H0Z", Gold, Brown) + Fill("M30 51H66V77H30Z", Gold, Brown) + Fill("M62 46H116V82H62Z", Leather, Brown)
            + Fill("M60 44H70V84H60ZM108 41H124V87H108Z", Gold, Brown) + Line("M126 47V81", "#9ce4ff", 5) + "</g>",
        ["thunder-ram"] = $"<g transform='matrix(-1 0 0 1 128 0)'>{RamHorn}</g>{RamHorn}"
            + Fill("M64 36Q88 36 86 58L79 84Q86 100 80 112Q74 123 64 123Q54 123 48 112Q42 100 49 84L42 58Q40 36 64 36Z", "#f4f6ff", Black)
            + Fill("M64 58L72 68L73 88Q80 102 74 112Q64 104 54 112Q48 102 55 88L56 68Z", "#c8d2f0")
            + Fill("M38 44Q34 30 48 28Q52 16 64 20Q76 16 80 28Q94 30 90 44Q86 54 76 50Q70 60 64 54Q58 60 52 50Q42 54 38 44Z", "#fff", Black)
            + Fill("M68 22L56 40H64L58 56L74 36H66Z", "#38d8ff", "#0a4c8c") + Fill("M45 62L60 70Q54 78 47 72ZM83 62L68 70Q74 78 81 72Z", "#48e8ff", Black)
            + Line("M42 58L60 67M86 58L68 67", Black, 4) + Fill("M52 96Q64 90 76 96Q74 106 64 108Q54 106 52 96Z", "#5a4a88", Black)
            + Line("M64 108V114M55 116Q64 112 73 116", Black, 3) + Line("M59 98v1M69 98v1", Black, 4),
        ["dancing-lion"] = LionHead,
        ["lion-dancer"] = LionDancer,
        ["hercules"] = Fur(64, 64, 44, 44, 16, 28, "#b8641c") + Line("M26 20v1M102 20v1", Black, 31) + Line("M26 20v1M102 20v1", "#ffc020", 25) + Line("M27 21v1M101 21v1", "#b8641c", 12)
            + Fill("M30 56Q30 34 64 34Q98 34 98 56L96 84Q90 108 64 110Q38 108 32 84Z", "#f0b078", Black)
            + Fur(64, 82, 29, 25, 11, 19, "#5a2c14", 180) + Fill("M32 66Q40 82 50 80Q64 72 78 80Q88 82 96 66L94 96Q84 110 64 112Q44 110 34 96Z", "#5a2c14")
            + Fill("M50 84Q64 78 78 84Q76 95 64 95Q52 95 50 84Z", "#fff", Black) + Fill("M40 86Q50 70 64 76Q78 70 88 86Q74 84 64 82Q54 84 40 86Z", "#7a4020", Black)
            + Fill("M39 60Q47 52 56 61Q48 67 39 60ZM89 60Q81 52 72 61Q80 67 89 60Z", "#fff", Black) + Line("M49 60v1M79 60v1", Black, 6) + Line("M37 53L56 56M91 53L72 56", "#3c1c0c", 6)
            + Line("M64 60L60 72H68", "#a8643c", 3)
            + Fill("M20 52Q14 6 64 5Q114 6 108 52Q104 44 96 46L92 56L84 44Q64 39 44 44L36 56L32 46Q24 44 20 52Z", Gold, Brown)
            + Fill("M54 24Q64 20 74 24Q72 34 64 36Q56 34 54 24Z", "#6a2a00", Brown) + Line("M36 26Q42 20 48 26M92 26Q86 20 80 26", Brown, 4) + Fill("M32 46L36 57L41 45ZM96 46L92 57L87 45Z", "#fff", Brown),
        ["panther"] = FurColors + SittingPanther,
        ["panther-face"] = FurColors + PantherHead,
        ["raccoon-face"] = RaccoonHead,
        ["hydra"] = Neck("M64 116Q72 84 64 44", 22) + Neck("M52 118Q30 108 38 90Q44 76 26 66", 20) + Neck("M76 118Q98 108 90 90Q84 76 102 66", 20)
            + Fill("M20 126Q24 96 64 94Q104 96 108 126Z", "url(#green)", "#14501c") + Line("M50 108Q64 103 78 108M42 118Q64 111 86 118", "#ffe58a", 5)
            + $"<g transform='translate(8 -1) scale(.88)'>{HydraHead}</g><g transform='translate(-21 34) rotate(-8 64 36) scale(.76)'>{HydraHead}</g>"
            + $"<g transform='matrix(-1 0 0 1 149 34) rotate(-8 64 36) scale(.76)'>{HydraHead}</g>",
    };

    /// <summary>The picture's text, if it is one of these.</summary>
    public static string? Find(string name) => all.TryGetValue(name, out string? body) ? $"<defs>{gradients}</defs>{body}" : null;

    /// <summary>
    /// Fills the field as a picture of its own and is also the head of the statue and the sphinx,
    /// so a change here shows in three pictures. Their transforms keep it centred: 64 * .68 + 20.5
    /// = 64.02 for the sphinx. Edges and stripes shrink with it. The face is painted after the
    /// stripes and covers the inner ends of those beside it.
    /// </summary>
    static string Pharaoh => Fill("M64 6Q98 6 106 36L122 86L96 100V122H32V100L6 86L22 36Q30 6 64 6Z", Gold, Brown)
        + Line("M24 38L40 44M19 53L38 58M14 68L38 72M12 82L38 86M104 38L88 44M109 53L90 58M114 68L90 72M116 82L90 86M36 104H92M36 116H92M44 14l4 16M84 14l-4 16", "#1c50c0", 7)
        + Fill("M38 36H90V68Q86 96 64 98Q42 96 38 68Z", "#ffd860", Brown) + Fill("M58 96H70L72 124H56Z", "#1c50c0", Brown) + Fill("M58 16Q64 6 70 16L67 38H61Z", Red, Brown)
        + Fill("M42 58Q51 50 59 59Q51 64 42 58ZM86 58Q77 50 69 59Q77 64 86 58Z", "#fff", Black) + Line("M52 57v1M76 57v1", Black, 6)
        + Line("M43 49Q51 44 59 49M85 49Q77 44 69 49M60 73H68M56 83Q64 87 72 83", Brown, 3);

    /// <summary>The right horn of the ram, with the ear behind it.</summary>
    static string RamHorn => Fill("M82 52Q104 50 108 62Q96 74 80 66Z", "#8c9cc8", Black)
        + Fill("M66 34C70 6 106 0 120 28C132 54 124 94 98 98C80 100 72 84 80 73C87 64 98 70 95 78C108 72 108 46 94 42C84 40 80 48 80 56Z", Gold, Brown)
        + Line("M80 14L84 38M97 10L93 38M113 20L99 42M122 38L104 50M124 56L106 60M120 74L105 69M111 88L100 77M96 96L93 82", "#a85400", 3);

    /// <summary>
    /// Drawn once around x = 64 and used three times, after the necks, so that the heads hide the
    /// ends of these. The head on the right mirrors the one on the left: moving by -21 and then
    /// mirroring in 128 gives 128 + 21 = 149, the number in its matrix, so the two must be changed
    /// together. Within the head the sides are mirrored by hand, as with 46 and 82 for the horns,
    /// which add up to 128.
    /// </summary>
    static string HydraHead => Fill("M46 22L36 2L54 12ZM82 22L92 2L74 12Z", Gold, Brown)
        + Fill("M64 8Q90 8 90 32Q90 44 82 50Q80 64 64 64Q48 64 46 50Q38 44 38 32Q38 8 64 8Z", "url(#green)", "#14501c")
        + Fill("M46 27Q54 24 60 34Q52 40 46 34ZM82 27Q74 24 68 34Q76 40 82 34Z", "#ffe040", Black) + Line("M54 30v3M74 30v3", Black, 4)
        + Line("M58 46v1M70 46v1", "#14501c", 4) + Fill("M50 53Q64 60 78 53L74 62L70 57L64 60L58 57L54 62Z", "#fff", "#14501c") + Line("M54 15Q64 11 74 15", "#e8ffb0", 4);

    /// <summary>
    /// Three strokes along the same path make a round tube: a dark one that is 5 wider and leaves
    /// an edge of 2.5 on both sides, the green body, and a light stripe down the middle. The
    /// stripe's width is a whole-number division, so widths of 20 and 22 both give 5.
    /// </summary>
    static string Neck(string path, int width) => Line(path, "#14501c", width + 5) + Line(path, "#4cbc34", width) + Line(path, "#a8f070", width / 4);

    /// <summary>Balls of fur on an ellipse, or on the lower part of it that ends at an angle.</summary>
    static string Fur(int x, int y, int width, int height, int balls, int size, string paint, int angle = 360)
    {
        // A full ring divides by the number of balls, since the last would otherwise land on the
        // first: 4 balls stand at 0, 90, 180 and 270 degrees. An open arc divides by one less, so
        // that both ends get a ball: 5 balls over 180 degrees stand 45 apart. An arc therefore
        // needs at least two balls, as one would divide zero by zero and write NaN into the path.
        // Angle 0 is on the right, and positive angles go down first.
        string path = string.Concat(Enumerable.Range(0, balls).Select(i => Math.Tau * angle / 360 * i / (angle == 360 ? balls : balls - 1))
            .Select(turn => FormattableString.Invariant($"M{x + width * Math.Cos(turn):0.0} {y + height * Math.Sin(turn):0.0}v.1")));
        // The points are fractions, and the invariant format above keeps a decimal comma out of
        // the path, where it would separate numbers. The dark balls are drawn as one path before
        // the coloured ones, so where balls overlap the colour covers the dark between them, and
        // the edge of 2.5 runs around the tuft as a whole.
        return Line(path, Black, size + 5) + Line(path, paint, size);
    }

    /// <summary>The left half of something, and its mirror image.</summary>
    static string Both(string half) => $"{half}<g transform='matrix(-1 0 0 1 128 0)'>{half}</g>";

    /// <summary>
    /// As no gradientUnits are given, x1 to y2 are fractions of the bounding box of the shape being
    /// painted. One definition thus runs from light at the top to dark at the bottom in a small
    /// jewel as in a whole hat, leaning to the right by .3 of the width. Colours are hex digits
    /// without the #.
    /// </summary>
    static string Gradient(string id, string top, string middle, string bottom) => $"<linearGradient id='{id}' x1='0' y1='0' x2='.3' y2='1'>"
        + $"<stop offset='0' stop-color='#{top}'/><stop offset='.5' stop-color='#{middle}'/><stop offset='1' stop-color='#{bottom}'/></linearGradient>";

    /// <summary>
    /// The edge is centred on the outline, so 1.25 of its 2.5 units lie outside the shape, and a
    /// transform around it scales it too. Several closed outlines in one path count as one shape:
    /// the totem's two wings share a single gradient across both, while halves made with Both get
    /// one each, the second mirrored.
    /// </summary>
    static string Fill(string path, string paint, string edge = "none") => $"<path d='{path}' fill='{paint}' stroke='{edge}' stroke-width='2.5' stroke-linejoin='round'/>";

    /// <summary>
    /// Round caps carry the stroke half its width beyond both ends. That is how dots are made: a
    /// step of .1, as in M64 54v.1, with a width of 45 gives a disc about 45 across. A stroke with
    /// an edge is the same path drawn twice, as in the sphinx's tail: dark with 11, then coloured
    /// with 6, which leaves 2.5 on both sides. In the reverse order the dark one would hide the
    /// other.
    /// </summary>
    static string Line(string path, string paint, int width) =>
        $"<path d='{path}' fill='none' stroke='{paint}' stroke-width='{width}' stroke-linecap='round' stroke-linejoin='round'/>";

    /// <summary>
    /// A front face 62 wide and 30 high, with a lighter top face above it. The two meet at y, where
    /// both are 46 wide: 7 + 32 + 7 for the top. A bar thus takes up x to x + 62 and y - 10 to y +
    /// 30. In gold-bars the lower two fill 2 to 126, and the third, centred at 33 + 31 = 64, ends
    /// at 72, over their tops, which begin at 70; it has to be drawn last.
    /// </summary>
    static string Bar(int x, int y) => Fill($"M{x} {y + 30}l8-30h46l8 30Z", Gold, Brown) + Fill($"M{x + 8} {y}l7-10h32l7 10Z", "#fff2a0", Brown);
}
