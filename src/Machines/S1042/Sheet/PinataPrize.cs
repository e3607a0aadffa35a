namespace Pelmora.Contract;

/// <summary>What a block pays at the end of the link, as the last respin's extras tell it.</summary>
/// <param name="Look">Of a block with a reel 0, or 1 for the golden one; of a small block its symbol.</param>
/// <param name="Stops">What the reel shows in turn; a small block has one, with its coins.</param>
public sealed record PinataPrize(long Mask, long Look, (long Id, long Coins)[] Stops)
{
    /// <summary>The id of a jackpot on a reel is this plus its grade. From the other one on, ids are coins.</summary>
    public const int FirstJackpotId = 14, CoinId = 20;

    public bool HasReel => Look is 0 or 1;

    public long Coins => Stops.Sum(stop => stop.Coins);

    public long[] Write() => HasReel ? [Mask, Look, Stops.Length, .. Stops.SelectMany(stop => (long[])[stop.Id, stop.Coins])] : [Mask, Look, Coins];

    /// <returns>Null when the values end inside of an entry.</returns>
    public static List<PinataPrize>? ListIn(IEnumerable<long> stream)
    {
        const int Head = 3;
        List<PinataPrize> prizes = [];
        for (long[] rest = [.. stream]; rest.Length > 0; rest = rest[prizes[^1].Write().Length..])
        {
            if (rest is not [long mask, long look, long third, ..])
                return null;
            if (look is not (0 or 1))
                prizes.Add(new(mask, look, [(look, third)]));
            else if (third >= 0 && third <= (rest.Length - Head) / 2)
                prizes.Add(new(mask, look, [.. rest.Skip(Head).Chunk(2).Take((int)third).Select(pair => (pair[0], pair[1]))]));
            else
                return null;
        }

        return prizes;
    }
}
