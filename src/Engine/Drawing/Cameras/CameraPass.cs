namespace Engine;

/// <summary>One walk through a tree of sorting groups, back to front, that puts what is in view into a sink.</summary>
internal static class CameraPass
{
    /// <param name="isOnDemand">Such a pass waits for its pictures, and makes nothing count as visible.</param>
    public static void Draw(IGraphicsDevice device, Camera camera, bool isOnDemand)
    {
        int target = camera.TargetTexture?.PrepareAsTarget() ?? IGraphicsDevice.WINDOW;
        var pass = new DrawPass(target, camera.PixelRect, camera.WorldToClip, Mask: 0);
        if (camera.ClearsBackground) device.Clear(target, pass.Viewport, Pixels.Premultiplied(camera.BackgroundColor));

        Masks.BeginCamera();
        var sink = GeometrySink.Open(pass, camera, camera.PixelsPerUnit, waitsForPictures: isOnDemand);
        DrawList(DrawOrder.World, sink, new Frustum(camera), marksSeen: !isOnDemand);
        sink.Close();
    }

    public static void DrawOverlays()
    {
        Matrix4x4 projection = ImmediateDrawing.PixelProjection(Screen.Width, Screen.Height);
        var pass = new DrawPass(IGraphicsDevice.WINDOW, new IntRect(0, 0, Screen.Width, Screen.Height), projection, Mask: 0);
        var sink = GeometrySink.Open(pass, camera: null, pixelsPerUnit: 1, waitsForPictures: false);
        foreach (DrawEntry entry in DrawOrder.Overlays.Sorted()) DrawGuarded(entry, sink);
        sink.Close();
    }

    /// <summary>All that is left of a pass when there is no window.</summary>
    public static void MarkSeen(Camera camera)
    {
        var view = new Frustum(camera);
        foreach (DrawEntry entry in DrawOrder.All)
        {
            if (entry.Renderer is { } renderer && view.Shows(renderer)) renderer.WasSeen = true;
        }
    }

    private static void DrawList(DrawList list, GeometrySink sink, in Frustum view, bool marksSeen, bool isCut = false)
    {
        foreach (DrawEntry entry in list.Sorted())
        {
            if (entry.Renderer is { } renderer)
            {
                if (!view.Shows(renderer)) continue;
                renderer.WasSeen |= marksSeen;
                MaskInteraction masking = isCut ? MaskInteraction.Inside : renderer.Masking;
                bool needsMask = masking != MaskInteraction.None && !sink.IsHidden;
                if (!needsMask || Masks.Prepare(sink, renderer, masking, view)) DrawGuarded(entry, sink);
                sink.Shading = Shading.Plain;
            }
            else if (entry.Members is { } members)
                DrawGroup((SortingGroup)entry.Owner, members, sink, view, marksSeen, isCut);
            else if (view.SeesLayerOf(entry.Owner)) DrawGuarded(entry, sink);
        }
    }

    private static void DrawGroup(
        SortingGroup group, DrawList members, GeometrySink sink, in Frustum view, bool marksSeen, bool isCut)
    {
        if (group.ClipBottom is { } bottom) PushEdge(bottom, inwards: 1);
        if (group.ClipTop is { } top) PushEdge(top, inwards: -1);
        DrawList(members, sink, view, marksSeen, isCut || group.ShowsOnlyInMasks);
        if (group.ClipTop is not null) sink.PopClip();
        if (group.ClipBottom is not null) sink.PopClip();

        void PushEdge(float height, float inwards)
        {
            Vector2 edge = group.Transform.ToWorld(new Vector2(0, height));
            sink.PushClip(edge, group.Transform.ToWorld(new Vector2(0, height + inwards)) - edge);
        }
    }

    private static void DrawGuarded(DrawEntry entry, GeometrySink sink)
    {
        int clips = sink.ClipDepth;
        try
        {
            if (entry.Renderer is { } renderer) renderer.DrawInto(sink);
            else entry.Drawable!.Draw(sink);
        }
        catch (Exception exception)
        {
            sink.DropClips(clips);
            Log.Exception(exception, entry.Owner);
        }
    }
}
