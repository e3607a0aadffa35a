/*
 * Reads JSON texts through `Wire.Read` and compares the records with what the texts carry. The
 * first tests use real replies, the others mostly Sample, which has a field for each kind of
 * value. They settle what happens to absent, null and unknown members, which spellings of a number
 * are taken, and that a text which doesn't fit ends in a WireException that names the place.
 */
namespace Pelmora.Contract.Tests;

using System.Globalization;
using Keltro.Net.Client;

public class ReadingTests
{
    /// <summary>
    /// Some fields start with values other than the type's own default, so a test can tell a field
    /// left alone from one set to zero or null.
    /// </summary>
    public class Sample
    {
        public bool flag;
        public byte small;
        public int number = -1;
        public uint positive;
        public long big;
        public ulong huge;
        public float part = 0.5f;
        public double real;
        public string? text = "default";
        public int[]? numbers;
        public string[]? texts;
        public Sample[]? inner;
    }

    [Fact]
    public void ASpinReplyFillsWhatItCarries()
    {
        // The unknown member has to be skipped with all that is nested in it, even where the names
        // inside are known ones.
        var reply = Wire.Read<GameSpinResponse>("""
            {
              "unknown": { "data": [ { "earn": 1 } ] }, "ret": 0, "Ts": 5,
              "data": { "earn": 2500, "syms": [7, 1, 2], "pays": [ { "pay": 2500, "line": 3 }, { "jp": 2 } ], "buy": null },
              "ts": 1700000000, "userid": "1001"
            }
            """);

        Assert.Equal(1700000000, reply.ts);
        Assert.Equal("1001", reply.userid);
        Assert.Null(reply.level);
        Assert.Equal(2500, reply.data!.earn);
        Assert.Equal([7, 1, 2], reply.data.syms!);
        // What a pay leaves out keeps its initial value: line and pay are 0, but jp is -1, so that
        // jackpot 0 differs from none.
        Assert.Equal([(3, 2500L, -1), (0, 0L, 2)], reply.data.pays!.Select(pay => (pay.line, pay.pay, pay.jp)));
        Assert.Null(reply.data.buy);
        Assert.Null(reply.data.extras);
    }

    [Fact]
    public void NoChoiceAndNoPictureAreMinusOne()
    {
        Assert.Equal(-1, Wire.Read<GameEnterResponse>("""{"data":{}}""").data!.choice);
        Assert.Equal(-1, Wire.Read<GameChoiceResponse>("""{"data":{}}""").data!.choice);
        Assert.Equal(-1, Wire.Read<ProfileResponse>("""{"data":{}}""").data!.pic_num);
    }

    [Fact]
    public void NullKeepsTheDefault()
    {
        // A null member leaves the field as it was. A null in an array has no earlier value to
        // keep, so it becomes 0, an empty string or a fresh Sample, whose number is -1.
        var sample = Wire.Read<Sample>(
            """{"number":null,"part":null,"text":null,"numbers":[1,null,3],"texts":[null,"b"],"inner":[null]}""");

        Assert.Equal((-1, 0.5f, "default"), (sample.number, sample.part, sample.text));
        Assert.Equal([1, 0, 3], sample.numbers!);
        Assert.Equal(["", "b"], sample.texts!);
        Assert.Equal(-1, Assert.Single(sample.inner!).number);
    }

    /// <summary>
    /// The value decides, not the spelling: 0.5E+1 is 5 and fits a byte, while 5.5 is refused for
    /// an int further down.
    /// </summary>
    [Theory]
    [InlineData("5")]
    [InlineData("5.0")]
    [InlineData("5e0")]
    [InlineData("0.5E+1")]
    public void AWholeNumberMayBeWrittenAsAFraction(string number)
    {
        var sample = Wire.Read<Sample>($$"""{"small":{{number}},"number":{{number}},"huge":{{number}},"part":{{number}}}""");
        Assert.Equal((5, 5, 5ul, 5f), (sample.small, sample.number, sample.huge, sample.part));
    }

    [Fact]
    public void NumbersDoNotDependOnTheLanguage()
    {
        CultureInfo before = CultureInfo.CurrentCulture;
        // German writes a decimal comma, so reading or writing by the current culture would get
        // 1.25 wrong.
        CultureInfo.CurrentCulture = OtherCulture.German;
        try
        {
            // The largest ulong would not survive a detour through double, which rounds it up to
            // 18446744073709551616.
            var sample = Wire.Read<Sample>("""{"part":1.25,"real":-2.5e-3,"big":-9223372036854775808,"huge":18446744073709551615}""");
            Assert.Equal((1.25f, -0.0025, long.MinValue, ulong.MaxValue), (sample.part, sample.real, sample.big, sample.huge));
            Assert.Equal("""[1.25,-0.0025,-7]""", Wire.Write(new object[] { 1.25f, -0.0025, -7 }));
        }
        finally
        {
            // Put back even after a failed assertion, or later code in the same context would run
            // in German.
            CultureInfo.CurrentCulture = before;
        }
    }

    /// <summary>
    /// The path names the member whose value doesn't fit, with an index for each array on the way.
    /// It is empty when the text as a whole is at fault. A fault in an object's own syntax is put
    /// on that object: the stray comma gives "inner[0]", not "inner[0].number". Several numbers lie
    /// just past the range, such as 256 for a byte.
    /// </summary>
    [Theory]
    [InlineData("", "")]
    [InlineData("null", "")]
    [InlineData("[]", "")]
    [InlineData("<html>", "")]
    [InlineData("""{"number":1} 2""", "")]
    [InlineData("""{"number":1""", "")]
    [InlineData("""{"number":"1"}""", "number")]
    [InlineData("""{"number":true}""", "number")]
    [InlineData("""{"number":5.5}""", "number")]
    [InlineData("""{"number":2147483648}""", "number")]
    [InlineData("""{"number":1e999}""", "number")]
    [InlineData("""{"small":256}""", "small")]
    [InlineData("""{"positive":-1}""", "positive")]
    [InlineData("""{"big":9223372036854775808}""", "big")]
    [InlineData("""{"huge":18446744073709551616}""", "huge")]
    [InlineData("""{"part":1e39}""", "part")]
    [InlineData("""{"real":1e309}""", "real")]
    [InlineData("""{"flag":1}""", "flag")]
    [InlineData("""{"text":1}""", "text")]
    [InlineData("""{"text":"\ud83d"}""", "text")]
    [InlineData("""{"numbers":{}}""", "numbers")]
    [InlineData("""{"inner":[{},{"inner":[{"numbers":[1,2,"3"]}]}]}""", "inner[1].inner[0].numbers[2]")]
    [InlineData("""{"inner":[{"number":1,}]}""", "inner[0]")]
    [InlineData("""{"\ud83d":1}""", "")]
    public void ATextThatDoesNotFitIsRefusedWithItsPlace(string json, string path)
    {
        var fault = Assert.Throws<WireException>(() => Wire.Read<Sample>(json));
        Assert.Equal(path, fault.Path);
    }

    /// <summary>
    /// One text nests inside an unknown member, the other inside `inner`, so skipping and reading
    /// both need a limit on depth. Without one, a reader that calls itself for each level could
    /// overflow the stack, which ends the whole test process instead of throwing.
    /// </summary>
    [Theory]
    [InlineData("""{"unknown":""", "[")]
    [InlineData("", """{"inner":[""")]
    public void HostileNestingIsRefused(string start, string nest)
    {
        string json = start + string.Concat(Enumerable.Repeat(nest, 200_000));
        Assert.Throws<WireException>(() => Wire.Read<Sample>(json));
    }
}
