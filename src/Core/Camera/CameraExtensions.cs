namespace Framework.Utility;

/// <summary>Taking a picture in the middle of a frame.</summary>
public static class CameraExtensions
{
    /// <summary>Renders once, now, without the interface being laid out for it.</summary>
    public static void RenderWithoutUIUpdate(this Camera camera)
    {
        Action? callbacks = Graphics.BeforeInterfaceDrawn;
        Graphics.BeforeInterfaceDrawn = null;
        try { camera.Render(); }
        finally { Graphics.BeforeInterfaceDrawn = callbacks; }
    }
}
