/*
 * Holds the editable values of one fake event, from which MakeEvent in TestAdminEventSystem builds
 * the AdminEventData, adding the start and end times itself.
 */
namespace Pelmora.DevTools;

using Keltro;
using Keltro.Popup;
using Pelmora.Engine;

/// <summary>One event of <see cref="TestAdminEventSystem"/>.</summary>
[AuthoredRecord]
public sealed class AdminEventFakeData
{
    public uint id;
    public int pos;
    public string img = "";
    public string btn = "";
    public TargetToMove target1;
    public int target2;
    public BigwinType win_type;
    public long cur;
    public long win_count;
    public long reward;
}
