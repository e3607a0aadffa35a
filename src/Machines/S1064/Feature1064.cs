namespace SlotGame.Machine.S1064;

using Pelmora.Engine;

/// <summary>One arrangement of the machine. That of the base game needs no more than this.</summary>
public class Feature1064 : Component
{
    public virtual void Initialize(List<string>? startSymsList, ExtraInfo1064 extraInfo)
    {
    }

    public virtual void OnEnd()
    {
    }
}
