namespace Pelmora.Engine;

using System.Runtime.CompilerServices;

/// <summary>
/// Fits canvases to the screen and places what layouts arrange, once a frame. A layout is only carried out when something
/// that it follows from has changed.
/// </summary>
sealed class LayoutSystem
{
    static readonly ConditionalWeakTable<World, LayoutSystem> systems = new();

    /// <summary>A rectangle with layouts on it, and the group around it that has it in hand.</summary>
    readonly record struct Node(LayoutController First, LayoutGroup? Outer, int Depth);

    readonly List<Node> nodes = [];
    readonly TrackedList canvases;
    readonly TrackedList controllers;
    readonly World world;
    long version = -1;

    LayoutSystem(World world)
    {
        this.world = world;
        canvases = world.Tracked(typeof(Canvas));
        controllers = world.Tracked(typeof(LayoutController));
    }

    internal static void Join(World world)
    {
        Font.Register();
        LayoutSystem system = new(world);
        systems.Add(world, system);
        world.On(FramePhase.Clock, system.FitCanvases);
        world.On(FramePhase.Layout, system.Run);
    }

    /// <summary>Brings everything up to date now.</summary>
    internal static void Update()
    {
        if (World.Current is { } world && systems.TryGetValue(world, out LayoutSystem? system))
            system.Run();
    }

    void Run()
    {
        FitCanvases();
        FindNodes();
        // Outer ones come first: they may change the size of those inside.
        for (int i = 0; i < nodes.Count; i++)
        {
            Node node = nodes[i];
            if (!node.First.IsActiveAndEnabled || node.Outer is { Enabled: true } && LayoutPass.TakesPart(node.First.RectTransform))
                continue;
            if (node.First.Settled == LayoutPass.Mark(node.First.RectTransform))
                continue;
            LayoutPass.Run(node.First.RectTransform);
            node.First.Settled = LayoutPass.Mark(node.First.RectTransform);
        }
    }

    /// <summary>Before the callbacks of a frame as well, so that they see the size of the screen.</summary>
    void FitCanvases()
    {
        for (int i = 0; i < canvases.Count; i++)
            ((Canvas)canvases[i]).Fit();
    }

    void FindNodes()
    {
        long now = ((long)world.HierarchyVersion << 32) + controllers.Version;
        if (now == version)
            return;
        version = now;
        nodes.Clear();
        for (int i = 0; i < controllers.Count; i++)
        {
            LayoutController controller = (LayoutController)controllers[i];
            if (FirstOn(controller.SceneObject) != controller)
                continue;
            int depth = 0;
            for (Transform? t = controller.Transform.Parent; t is not null; t = t.Parent)
                depth++;
            nodes.Add(new Node(controller, controller.Transform.Parent?.SceneObject.GetComponent<LayoutGroup>(), depth));
        }
        nodes.Sort(static (a, b) => a.Depth.CompareTo(b.Depth));
    }

    static LayoutController? FirstOn(SceneObject node)
    {
        for (int i = 1; i < node.Components.Count; i++)
            if (node.Components[i] is LayoutController { Enabled: true } controller)
                return controller;
        return null;
    }
}
