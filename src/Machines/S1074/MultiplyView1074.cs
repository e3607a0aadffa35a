namespace SlotGame.Machine.S1074;

using Pelmora.Engine;

/// <summary>The badge of a multiplier; nothing for one that it has no picture of.</summary>
public sealed class MultiplyView1074 : Component
{
    [AuthoredRecord]
    public sealed class Info
    {
        public int multiply;
        public SceneObject target;
    }

    public Info[] InfoList = [];

    int currentMultiply = -1;

    public void Set(int multiply)
    {
        if (multiply == currentMultiply)
            return;
        currentMultiply = multiply;
        foreach (Info info in InfoList)
            info.target.SetActive(info.multiply == multiply);
    }
}
