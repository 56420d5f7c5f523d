namespace Framework.Actions;

/// <summary>Takes a photograph with a camera that is otherwise switched off.</summary>
[NotSaved]
public class ModuleCameraCapture(Camera? camera) : Module
{
    public const float DEFAULT_PIXELS_PER_UNIT = 100;

    public Camera? cam = camera;

    public static Texture2D Convert(RenderTexture rendered)
    {
        var texture = new Texture2D(rendered.Width, rendered.Height);
        texture.ReadPixels(rendered, new IntRect(0, 0, rendered.Width, rendered.Height));
        texture.Apply();
        return texture;
    }

    /// <param name="quality">More pixels, for the same size in the world.</param>
    public Sprite? Capture(int width, int height, TextureFormat format, float quality)
    {
        if (cam == null)
        {
            Log.Error($"{GetType().Name} has no Camera refference!");
            return null;
        }

        var film = new RenderTexture((int)(width * quality), (int)(height * quality), depth: 0, format);
        try
        {
            cam.TargetTexture = film;
            cam.IsEnabled = true;
            cam.Render();
            return Sprite.Create(Convert(film), DEFAULT_PIXELS_PER_UNIT * quality);
        }
        finally
        {
            cam.IsEnabled = false;
            cam.TargetTexture = null;
            Object.DestroyNow(film);
        }
    }
}
