namespace SlotGame;

using Pelmora.Engine;

/// <summary>Carries the actions of one category in a template, for a tool that registers them.</summary>
public sealed class TestAction : Component
{
    public string category = "";
    public ActionItem[] actions = [];

    [AuthoredRecord]
    public sealed class ActionItem
    {
        public string name = "";
        public string description = "";
        public BoundEvent action = new();
        public TestActionInfo? info;
    }
}
