/*
 * Pins down the exact text that `Wire.Write` makes of strings, dictionaries and records, and what
 * it refuses to write. The tests compare whole texts, so a change in the order of members, in
 * escaping or in the form of a number shows at once.
 */
namespace Pelmora.Contract.Tests;

using Keltro;

public class WritingTests
{
    /// <summary>
    /// Printable ASCII stays as it is, even &lt; and &amp;. DEL and what lies above it is escaped,
    /// the fish as the two halves of its surrogate pair.
    /// </summary>
    [Theory]
    [InlineData("plain <b>&'+`/~", "plain <b>&'+`/~")]
    [InlineData("\"\\", "\\\"\\\\")]
    [InlineData("\b\t\n\f\r", "\\b\\t\\n\\f\\r")]
    [InlineData("\0\u001f\u007f", "\\u0000\\u001F\\u007F")]
    [InlineData("é€", "\\u00E9\\u20AC")]
    [InlineData("🐠", "\\uD83D\\uDC20")]
    public void TextIsPureAscii(string text, string written)
    {
        Assert.Equal($"\"{written}\"", Wire.Write(text));
        Assert.Equal($$"""{"{{written}}":1}""", Wire.Write(new Dictionary<string, object> { [text] = 1 }));
    }

    /// <summary>
    /// The range takes "a" and the first half of the fish, which alone is no character; U+FFFD is
    /// written in its place.
    /// </summary>
    [Fact]
    public void ACharacterCutInHalfStaysReadable() => Assert.Equal("\"a\\uFFFD\"", Wire.Write("a🐠"[..2]));

    [Fact]
    public void ARequestKeepsItsOrder()
    {
        // Nothing is removed from this dictionary, so it lists its entries as they were added. A
        // null entry is written here, unlike a null field of a record, and bytes become numbers,
        // not Base64.
        var body = new Dictionary<string, object?>
        {
            ["req"] = "vote_capture",
            ["userid"] = 1001L,
            ["img"] = new byte[] { 0, 255 },
            ["unplaced"] = false,
            ["keys"] = new[] { "a", "b" },
            ["syms"] = new List<int>(),
            ["reward"] = new CommonRewardData("coin", 5),
            ["none"] = null,
        };
        Assert.Equal(
            """{"req":"vote_capture","userid":1001,"img":[0,255],"unplaced":false,"keys":["a","b"],"syms":[],"reward":{"rwd":"coin","val":5},"none":null}""",
            Wire.Write(body));
    }

    [Fact]
    public void ARecordLeavesOutWhatItLacksAndStartsWithItsBase()
    {
        // Unset members are left out, but false is a value and stays. The float 0.1 must not show
        // the digits it would have as a double.
        var pass = new MissionPassBuyItemData { types = ["coin"], missionpass_price = 0.1f };
        Assert.Equal(
            """{"types":["coin"],"missionpass_price":0.1,"missionpass":false,"boostpass":false,"superpass":false}""",
            Wire.Write(pass));
    }

    [Fact]
    public void WhatNoReaderWouldTakeIsRefused()
    {
        // A list that contains itself would be written forever without a limit.
        var endless = new List<object>();
        endless.Add(endless);

        // ThrowsAny also takes exceptions derived from the one named; Throws wants exactly that
        // type.
        Assert.ThrowsAny<ArgumentException>(() => Wire.Write(new TimeData { poll = float.NaN }));
        Assert.ThrowsAny<ArgumentException>(() => Wire.Write(double.PositiveInfinity));
        Assert.Throws<InvalidOperationException>(() => Wire.Write(endless));
        Assert.Throws<NotSupportedException>(() => Wire.Write(new { ret = 0 }));
        Assert.Throws<NotSupportedException>(() => Wire.Write(InboxItemType.CSReward));
    }
}
