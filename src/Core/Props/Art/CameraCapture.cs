using Framework.Actions;

namespace Framework.Extensions;

/// <summary>Makes a thing show what a camera of the room sees just then.</summary>
[Saved]
public class CameraCapture : Behaviour
{
    public Camera? cam;

    private ModuleCameraCapture? captureModule;

    protected override void Start()
    {
        if (cam == null) Debug.LogWarning($"{GetType().FullName} no camera defined on {Name}", this);
        else captureModule = new ModuleCameraCapture(cam);
    }

    /// <summary>The first picture of the thing becomes what the camera sees, and keeps its size.</summary>
    public virtual void Capture(Draggable draggable, TextureFormat format, float quality)
    {
        if (captureModule is null || draggable == null) return; // it may be in another room
        bool wasActive = draggable.GameObject.IsActiveSelf; // thrown away, it is off until it grows back
        draggable.GameObject.IsActiveSelf = false; // it is not in its own picture
        try
        {
            List<SpriteRenderer> renderers = draggable.GetComponentsBelow<SpriteRenderer>(includeInactive: true);
            // Back from a save, the first has lost what it showed, and the blank behind it is as large.
            if (renderers.Find(renderer => renderer.Sprite != null)?.Sprite is { } shown)
            {
                Vector2 size = shown.Rect.Size * (ModuleCameraCapture.DEFAULT_PIXELS_PER_UNIT / shown.PixelsPerUnit);
                renderers[0].Sprite = captureModule.Capture((int)size.X, (int)size.Y, format, quality);
            }
            else
            {
                Debug.LogWarning($"{GetType().Name} found no sprite renderer on {draggable.Name}", this);
            }
        }
        finally
        {
            draggable.GameObject.IsActiveSelf = wasActive;
        }
    }
}
