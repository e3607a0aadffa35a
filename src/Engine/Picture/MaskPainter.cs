namespace Pelmora.Engine;

/// <summary>
/// Leaves the masks that the next drawing needs on the graphics side. Each mask gets a number of its own there, so that
/// nothing has to be wiped in between.
/// </summary>
sealed class MaskPainter(QuadBatch batch)
{
    readonly List<(SpriteMask Mask, int Level)> masks = [];
    readonly List<ulong> places = [];
    readonly List<DrawScope> chain = [];
    List<SpriteMask> wanted = [];
    List<SpriteMask> drawn = [];
    DrawScope? drawnScope;
    int scopeNumber;
    int number;
    int last = IGraphics.MaskCount;

    /// <summary>Where in the order of the innermost level the drawing goes on.</summary>
    public ulong Place { set => places[^1] = value; }

    /// <summary>The target or the camera has changed.</summary>
    public void Forget(bool isNewTarget)
    {
        drawnScope = null;
        drawn.Clear();
        if (isNewTarget)
            last = IGraphics.MaskCount;
    }

    /// <summary>Masks cut what is ordered together with them, and what lies in groups there.</summary>
    public int BeginLevel()
    {
        places.Add(0);
        return masks.Count;
    }

    public void Add(SpriteMask mask) => masks.Add((mask, places.Count - 1));

    public void EndLevel(int maskCount)
    {
        places.RemoveAt(places.Count - 1);
        masks.RemoveRange(maskCount, masks.Count - maskCount);
    }

    /// <summary>Prepares the batch for a drawing with these masks; false when nothing of it can be seen.</summary>
    public bool Use(DrawScope? scope, MaskInteraction cut)
    {
        wanted.Clear();
        if (cut != MaskInteraction.None)
        {
            foreach ((SpriteMask mask, int level) in masks)
                if (mask.sprite.Exists() && mask.Covers(places[level]))
                    wanted.Add(mask);
            if (wanted.Count == 0 && cut == MaskInteraction.VisibleInside)
                return false;
        }
        if (scope is null && wanted.Count == 0)
        {
            batch.Mask = default;
            return true;
        }
        if (scope != drawnScope || !wanted.SequenceEqual(drawn))
            Paint(scope);
        batch.Mask = wanted.Count > 0 && cut == MaskInteraction.VisibleInside ? new MaskUse(MaskMode.Inside, number)
            : scope is not null ? new MaskUse(MaskMode.Inside, scopeNumber)
            : new MaskUse(MaskMode.Outside, number);
        return true;
    }

    void Paint(DrawScope? scope)
    {
        chain.Clear();
        for (DrawScope? s = scope; s is not null; s = s.Parent?.Masked)
            chain.Add(s);
        if (last + chain.Count + 1 > IGraphics.MaskCount)
        {
            batch.Flush();
            batch.Graphics.ClearMasks();
            last = 0;
        }
        (float alpha, Clip? clip) = (batch.Alpha, batch.Clip);
        (batch.Alpha, batch.Clip) = (1, null);
        scopeNumber = 0;
        for (int i = chain.Count - 1; i >= 0; i--)
        {
            batch.Mask = new MaskUse(MaskMode.Write, ++last, scopeNumber, 0.5f);
            scopeNumber = last;
            batch.Draw(chain[i].Shape!.Graphic!);
        }
        if (wanted.Count > 0)
        {
            number = ++last;
            foreach (SpriteMask mask in wanted)
            {
                batch.Mask = new MaskUse(MaskMode.Write, number, scopeNumber, mask.alphaCutoff);
                mask.Draw(batch);
            }
        }
        (batch.Alpha, batch.Clip) = (alpha, clip);
        drawnScope = scope;
        (drawn, wanted) = (wanted, drawn);
        wanted.Clear();
        wanted.AddRange(drawn);
    }
}
