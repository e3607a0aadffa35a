namespace SlotGame.Machine.S1040;

using Pelmora.Engine;

/// <summary>The background of three wilds, which the middle one carries. Its shape makes up for how far that one is turned away.</summary>
public sealed class WildBG1040 : Component
{
    public enum WildBGType
    {
        Full = 0,
        B1 = 1,
        B2 = 2,
        C = 3,
        T1 = 4,
        T2 = 5,
    }

    public SpriteRenderer bg;

    /// <summary>For each reel, by type.</summary>
    public Sprite[] sprites_0 = [];
    public Sprite[] sprites_1 = [];
    public Sprite[] sprites_2 = [];
    public Sprite[] sprites_3 = [];
    public Sprite[] sprites_4 = [];
    public Symbol symbol;
    public Color idleColor = Color.White;
    public Color spinColor = Color.White;
    public Color disableColor = Color.White;

    /// <summary>Among all symbols of its reel, of which 4 to 6 are the main ones.</summary>
    [NotAuthored]
    public int symbolIndex;

    int reelIndex;

    public void SetBG(int reelIndex)
    {
        this.reelIndex = reelIndex;
        bg.Enabled = true;
        UpdateBGSprite(WildBGType.Full);
        UpdateBGColor(spinColor);
    }

    public void UpdaetBGForSpin()
    {
        if (!bg.Enabled || bg.Sprite is null || symbolIndex is < 2 or > 6)
            return;
        UpdateBGSprite(WildBGType.Full);
        UpdateBGColor(idleColor);
    }

    public void UpdaetBGForStop()
    {
        if (!bg.Enabled)
            return;
        UpdateBGSprite(symbolIndex switch { 3 => WildBGType.B1, 4 => WildBGType.B2, 6 => WildBGType.T2, 7 => WildBGType.T1, _ => WildBGType.Full });
        UpdateBGColor(symbolIndex is >= 3 and <= 7 ? idleColor : disableColor);
    }

    public void UpdateBGSprite(WildBGType type)
    {
        Sprite[] sprites = reelIndex switch { 0 => sprites_0, 1 => sprites_1, 2 => sprites_2, 3 => sprites_3, _ => sprites_4 };
        bg.Sprite = sprites[Math.Min((int)type, sprites.Length - 1)];
    }

    public void UpdateBGColor(Color color) => bg.Color = color;

    protected override void OnDisable()
    {
        bg.Enabled = false;
        bg.Sprite = null;
    }
}
