namespace Keltro;

using Keltro.User;
using Pelmora.Engine;

/// <summary>Carries the VIP values for actions of the whole game, for a tool that registers them.</summary>
public sealed class GlobalTestAction : Component
{
    public long xp;
    public long nextXp;
    public VipClassType vipClass;
    public List<VipResetData> vipResetDatas = [];
}

/// <summary>Marks where a tool may register actions for the aquarium.</summary>
public sealed class OceanTestAction : Component;
