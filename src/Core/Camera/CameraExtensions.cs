namespace Framework.Utility;

/// <summary>Helps to take a picture in the middle of a frame.</summary>
public static class CameraExtensions
{
    /// <summary>Renders once, at once, without laying out the user interface for that.</summary>
    public static void RenderWithoutUIUpdate(this Camera camera)
    {
        Action? callbacks = Graphics.BeforeInterfaceDrawn;
        Graphics.BeforeInterfaceDrawn = null;
        try { camera.Render(); }
        finally { Graphics.BeforeInterfaceDrawn = callbacks; }
    }
}
