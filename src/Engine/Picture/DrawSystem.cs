/*
 * Draws a world's entries through its cameras, once per draw phase. Draw refreshes the list and
 * prepares the entries, then DrawLevel gathers what a camera sees, sorts it by the keys from
 * PlaceOf and draws it, calling itself for sorting groups. The levels share one DrawOrder as a
 * stack, while the batch and the mask painter carry state from entry to entry. The view must be
 * set before keys are made, and a level's masks gathered before it draws.
 */
namespace Pelmora.Engine;

using System.Numerics;

/// <summary>Draws what the cameras of a world see.</summary>
sealed class DrawSystem
{
    readonly World world;
    readonly DrawList list;
    readonly DrawOrder order = new();
    readonly QuadBatch batch = new();
    readonly CoverSkipper graphics = new();
    readonly MaskPainter masks;
    readonly TrackedList tracked;
    readonly List<Camera> cameras = [];

    DrawSystem(World world)
    {
        this.world = world;
        list = new DrawList(world);
        masks = new MaskPainter(batch);
        tracked = world.Tracked(typeof(Camera));
    }

    internal static void Join(World world)
    {
        PictureFormat.Register();
        world.On(FramePhase.Draw, new DrawSystem(world).Draw);
    }

    void Draw()
    {
        if (world.Graphics is null)
            return;
        graphics.Next = world.Graphics;
        batch.Graphics = graphics;
        batch.Calls = batch.Quads = 0;
        DrawOrder.ForgetLayers();
        list.Refresh();
        Prepare();
        SortCameras();
        // Starts from the screen, whatever target was left before. The loop switches only on a
        // change, and SortCameras puts cameras of one target next to each other.
        RenderTexture? target = null;
        graphics.SetTarget(null);
        masks.Forget(true);
        foreach (Camera camera in cameras)
        {
            if (camera.Target != target)
            {
                target = camera.Target;
                graphics.SetTarget(target);
                masks.Forget(true);
            }
            Draw(camera);
        }
        if (target is not null)
            graphics.SetTarget(null);
        graphics.Finish();
        batch.Reset();
        world.DrawCalls = batch.Calls;
    }

    /// <summary>Lets everything visible bring its drawing up to date, since that may write to textures that others share.</summary>
    void Prepare()
    {
        // Scopes go first because the loop below reads their alpha to pass over what is fully
        // transparent.
        foreach (DrawScope scope in list.Scopes)
            scope.Update();
        foreach (ref readonly DrawEntry entry in list.Entries)
        {
            if (entry.Scope is { Alpha: <= 0 })
                continue;
            try
            {
                if (entry.Source is Graphic graphic)
                    graphic.Refresh();
                else if (entry.Source is Renderer renderer)
                    renderer.Prepare();
            }
            catch (Exception e)
            {
                Log.Exception(e, entry.Source, "preparing to draw");
            }
        }
    }

    /// <summary>Pictures first, since others may show them, then by depth.</summary>
    void SortCameras()
    {
        cameras.Clear();
        for (int i = 0; i < tracked.Count; i++)
        {
            Camera camera = (Camera)tracked[i];
            int at = cameras.Count;
            while (at > 0 && ComesBefore(camera, cameras[at - 1]))
                at--;
            cameras.Insert(at, camera);
        }
    }

    /// <summary>
    /// Cameras with a target precede those on the screen, grouped by the target's id. Within one
    /// target the lower depth draws first and so lies beneath; the camera's id settles ties.
    /// </summary>
    static bool ComesBefore(Camera a, Camera b)
    {
        if (a.Target != b.Target)
            return a.Target is not null && (b.Target is null || a.Target.InstanceId < b.Target.InstanceId);
        return a.Depth != b.Depth ? a.Depth < b.Depth : a.InstanceId < b.InstanceId;
    }

    void Draw(Camera camera)
    {
        Matrix4x4 view = camera.View;
        graphics.SetView(camera.PixelArea, view * camera.Projection);
        if (camera.Clear == CameraClear.Color)
            graphics.Clear(camera.Background);
        // Masks painted in another camera's view don't fit this one. On the same target the
        // numbers count on, so nothing is wiped here.
        masks.Forget(false);
        batch.View = camera.GetView();
        foreach (DrawSheet sheet in list.Sheets)
            sheet.Look(camera, batch.View);
        DrawLevel(camera, 0, list.Entries.Length);
        batch.Flush();
    }

    /// <summary>Draws a part of the hierarchy that is ordered within itself: all of it, or what lies below a sorting group.</summary>
    void DrawLevel(Camera camera, int start, int end)
    {
        // This level's items lie on top of those of the levels around it. If they hold 10, this
        // one sorts and draws from index 10 and cuts back to 10 at the end.
        int first = order.Count;
        ReadOnlySpan<DrawEntry> entries = list.Entries;
        int maskCount = masks.BeginLevel();
        for (int i = start; i < end; i++)
        {
            ref readonly DrawEntry entry = ref entries[i];
            if (entry.Sheet is { IsSeen: false } hidden)
            {
                i = hidden.End - 1;
                continue;
            }
            // The camera's layer mask isn't asked for entries in a sheet, nor for groups, whose
            // contents are tested in their own level. Layer 3 is tested as bit value 8.
            bool isSeen = entry.Sheet is not null || entry.Kind == DrawKind.Group || (camera.Mask & 1 << entry.Source.SceneObject.Layer) != 0;
            if (isSeen && entry.Scope is not { Alpha: <= 0 })
            {
                // Masks are only registered here, before the level draws, so they can also cut
                // what comes earlier in the hierarchy.
                if (entry.Kind == DrawKind.Mask)
                    masks.Add((SpriteMask)entry.Source);
                else
                    order.Add(PlaceOf(entry, start), i);
            }
            // Jumps over the contents even if the group itself was left out, which hides them with
            // it.
            if (entry.Kind == DrawKind.Group)
                i = entry.End - 1;
        }
        order.Sort(first);
        for (int i = first, last = order.Count; i < last; i++)
        {
            ref readonly DrawEntry entry = ref entries[order[i]];
            // Decides which of this level's masks cover the item and, for a group, what is drawn
            // inside it.
            masks.Place = order.PlaceAt(i);
            if (entry.Kind == DrawKind.Group)
                DrawLevel(camera, order[i] + 1, entry.End);
            else
                TryDraw(entry);
        }
        order.CutTo(first);
        masks.EndLevel(maskCount);
    }

    /// <summary>
    /// What lies in a canvas follows the hierarchy there, unless it asks for a layer or order of its own. Below a sorting
    /// group only what lies in the same group counts.
    /// </summary>
    ulong PlaceOf(in DrawEntry entry, int levelStart)
    {
        // A sheet that starts before the level lies around the group: with a level from 40 on, one
        // starting at 10 is ignored and the entry placed by distance.
        DrawSheet? sheet = entry.Sheet is { } around && around.Start >= levelStart ? around : null;
        (string layer, int sortingOrder) = entry.Source switch
        {
            Renderer renderer => (renderer.SortingLayer, renderer.SortingOrder),
            SortingGroup group => (group.sortingLayer, group.sortingOrder),
            SkeletonAnimation figure => (figure.sortingLayer, figure.sortingOrder),
            _ => ("Default", 0),
        };
        // Entries without sorting of their own share the sheet's key, and the sort keeps equal
        // keys in hierarchy order.
        if (sheet is not null)
            return sortingOrder == 0 && layer == "Default" ? sheet.Place : DrawOrder.WithSorting(sheet.Place, layer, sortingOrder);
        Vector3 position = entry.Source is Renderer placed ? placed.SortPoint : entry.Source.Transform.Position;
        return DrawOrder.Place(layer, sortingOrder, batch.View.Distance(position));
    }

    /// <summary>Whatever can't be drawn is switched off, so that the rest of the picture stays and the log short.</summary>
    void TryDraw(in DrawEntry entry)
    {
        try
        {
            Draw(entry);
        }
        catch (Exception e)
        {
            Log.Exception(e, entry.Source, "drawing");
            batch.Cancel();
            entry.Source.Enabled = false;
        }
    }

    void Draw(in DrawEntry entry)
    {
        // Set before masks.Use, which may paint masks with other values and then puts these back.
        batch.Alpha = entry.Scope?.Alpha ?? 1;
        batch.Clip = entry.Scope?.Clip;
        if (entry.Source is Renderer renderer)
        {
            MaskInteraction cut = (renderer as SpriteRenderer)?.MaskInteraction ?? MaskInteraction.None;
            if (masks.Use(entry.Scope?.Masked, cut))
                renderer.Draw(batch);
            return;
        }
        Graphic graphic = (Graphic)entry.Source;
        batch.Alpha *= Math.Clamp(graphic.FadeAlpha, 0, 1);
        // Tested before masks.Use, so that nothing unseen costs a mask.
        if (batch.Alpha <= 0 || graphic.Color.A <= 0 || graphic.Geometry.Count == 0 || entry.Kind == DrawKind.Shape && graphic.GetComponent<ShapeMask>() is { showGraphic: false })
            return;
        if (masks.Use(entry.Scope?.Masked, MaskInteraction.None))
            batch.Draw(graphic);
    }
}
