namespace Engine;

/// <summary>
/// Draws what one camera sees. It goes through everything that is drawn from back to front, skips what is out of view, and hands the
/// rest to a <see cref="GeometrySink"/>.
/// </summary>
internal static class CameraPass
{
    private const int NO_MASK = 0; // the number of no texture

    /// <summary>Draws the picture of a camera into its texture or the window.</summary>
    /// <param name="isOnDemand">
    /// Whether this is an extra picture and not part of a frame. Then it waits for all pictures that it shows, and what it shows does
    /// not count as visible.
    /// </param>
    public static void Draw(IGraphicsDevice device, Camera camera, bool isOnDemand)
    {
        int target = camera.TargetTexture?.PrepareAsTarget() ?? IGraphicsDevice.WINDOW;
        var pass = new DrawPass(target, camera.PixelRect, camera.WorldToClip, NO_MASK);
        if (camera.ClearsBackground) device.Clear(target, pass.Viewport, Pixels.Premultiplied(camera.BackgroundColor));

        Masks.BeginCamera();
        var sink = GeometrySink.Open(pass, camera, camera.PixelsPerUnit, waitsForPictures: isOnDemand);
        DrawList(DrawOrder.World, sink, new Frustum(camera), marksSeen: !isOnDemand, onlyInMasks: false);
        sink.Close();
    }

    /// <summary>Draws the overlays, which lie over all cameras and are measured in pixels of the window.</summary>
    public static void DrawOverlays()
    {
        Matrix4x4 projection = ImmediateDrawing.PixelProjection(Screen.Width, Screen.Height);
        var pass = new DrawPass(IGraphicsDevice.WINDOW, new IntRect(0, 0, Screen.Width, Screen.Height), projection, NO_MASK);
        var sink = GeometrySink.Open(pass, camera: null, pixelsPerUnit: 1, waitsForPictures: false);
        foreach (DrawEntry entry in DrawOrder.Overlays.Sorted()) DrawGuarded(entry, sink);
        sink.Close();
    }

    /// <summary>Marks what a camera would draw as visible. Replaces <see cref="Draw"/> where there is no window.</summary>
    public static void MarkSeen(Camera camera)
    {
        var view = new Frustum(camera);
        foreach (DrawEntry entry in DrawOrder.All)
        {
            if (entry.Renderer is { } renderer && view.Shows(renderer)) renderer.WasSeen = true;
        }
    }

    /// <param name="marksSeen">Whether what is in view counts as visible.</param>
    /// <param name="onlyInMasks">Whether all renderers show only inside sprite masks, whatever they ask for themselves.</param>
    private static void DrawList(DrawList list, GeometrySink sink, in Frustum view, bool marksSeen, bool onlyInMasks)
    {
        foreach (DrawEntry entry in list.Sorted())
        {
            if (entry.Renderer is { } renderer)
            {
                if (!view.Shows(renderer)) continue;
                renderer.WasSeen |= marksSeen;
                DrawRenderer(entry, renderer, sink, view, onlyInMasks);
            }
            else if (entry.Members is { } members)
            {
                DrawGroup((SortingGroup)entry.Owner, members, sink, view, marksSeen, onlyInMasks); // only groups have members
            }
            else if (view.SeesLayerOf(entry.Owner)) // any other drawable
            {
                DrawGuarded(entry, sink);
            }
        }
    }

    private static void DrawRenderer(DrawEntry entry, Renderer renderer, GeometrySink sink, in Frustum view, bool onlyInMasks)
    {
        MaskInteraction masking = onlyInMasks ? MaskInteraction.Inside : renderer.Masking;
        bool needsMask = masking != MaskInteraction.None && !sink.IsHidden; // a hidden sink only has pictures loaded, so it cuts nothing
        Shading? shading = needsMask ? Masks.Prepare(sink, renderer, masking, view) : Shading.Plain;
        if (shading is null) return;

        sink.Shading = shading.Value;
        DrawGuarded(entry, sink);
        sink.Shading = Shading.Plain;
    }

    private static void DrawGroup(
        SortingGroup group, DrawList members, GeometrySink sink, in Frustum view, bool marksSeen, bool onlyInMasks)
    {
        int clips = sink.ClipDepth;
        if (group.ClipBottom is { } bottom) PushClip(bottom, keptSide: 1);
        if (group.ClipTop is { } top) PushClip(top, keptSide: -1);
        DrawList(members, sink, view, marksSeen, onlyInMasks || group.ShowsOnlyInMasks);
        sink.DropClips(toDepth: clips);

        // Cuts along a horizontal line of the group, which may be turned in the world. 1 keeps what is above it, -1 what is below.
        void PushClip(float height, float keptSide)
        {
            Vector2 point = group.Transform.ToWorld(new Vector2(0, height));
            Vector2 keptPoint = group.Transform.ToWorld(new Vector2(0, height + keptSide));
            sink.PushClip(point, inwards: keptPoint - point);
        }
    }

    /// <summary>Draws an entry. If it fails, the error is logged, and the others are drawn all the same.</summary>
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
            sink.DropClips(toDepth: clips);
            Log.Exception(exception, entry.Owner);
        }
    }
}
