namespace Framework.Actions;

/// <summary>Takes photographs with a camera. The camera is off except for the moment of the photograph.</summary>
[NotSaved]
public class ModuleCameraCapture(Camera? camera) : Module
{
    public const float DEFAULT_PIXELS_PER_UNIT = 100;

    public Camera? cam = camera;

    /// <summary>Copies what a camera has drawn into a picture of its own.</summary>
    public static Texture2D Convert(RenderTexture rendered)
    {
        var texture = new Texture2D(rendered.Width, rendered.Height);
        texture.ReadPixels(rendered, new IntRect(0, 0, rendered.Width, rendered.Height));
        texture.Apply();
        return texture;
    }

    /// <summary>Takes a photograph.</summary>
    /// <param name="width">Pixels at quality 1.</param>
    /// <param name="height">Pixels at quality 1.</param>
    /// <param name="quality">
    /// A factor for the resolution: at 2, the photograph is twice as many pixels wide and high, but as large in the world.
    /// </param>
    /// <returns>The photograph, or null if there is no camera.</returns>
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
