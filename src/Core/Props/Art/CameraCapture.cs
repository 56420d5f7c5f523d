using Framework.Actions;

namespace Framework.Extensions;

/// <summary>The camera of a toy that takes photographs, and shows them on another toy, such as a small screen.</summary>
[Saved]
public class CameraCapture : Behaviour
{
    public Camera? cam;

    private ModuleCameraCapture? _photographer;

    protected override void Start()
    {
        if (cam == null) Debug.LogWarning($"{GetType().FullName} no camera defined on {Name}", this);
        else _photographer = new ModuleCameraCapture(cam);
    }

    /// <summary>Takes a photograph, and shows it in place of the first picture of a thing, in the same size.</summary>
    /// <param name="draggable">The thing, or null if it is in another room. Then nothing happens.</param>
    /// <param name="quality">A higher quality gives the photograph more pixels, but not another size.</param>
    public virtual void Capture(Draggable draggable, TextureFormat format, float quality)
    {
        if (_photographer is null || draggable == null) return;
        bool wasActive = draggable.GameObject.IsActiveSelf; // false for a thing that was thrown away, and is not back yet
        draggable.GameObject.IsActiveSelf = false; // or it would be on its own photograph
        try
        {
            ShowPhotograph(_photographer, draggable, format, quality);
        }
        finally
        {
            draggable.GameObject.IsActiveSelf = wasActive;
        }
    }

    private void ShowPhotograph(ModuleCameraCapture photographer, Draggable draggable, TextureFormat format, float quality)
    {
        // The first picture is the one to change. No photograph is saved, so after a load it is empty, and the size is taken from the next
        // one: a blank of the same size, which lies behind it.
        List<SpriteRenderer> pictures = draggable.GetComponentsBelow<SpriteRenderer>(includeInactive: true);
        Sprite? shown = pictures.Find(picture => picture.Sprite != null)?.Sprite;
        if (shown is null)
        {
            Debug.LogWarning($"{GetType().Name} found no sprite renderer on {draggable.Name}", this);
            return;
        }
        Vector2 size = shown.Rect.Size * (ModuleCameraCapture.DEFAULT_PIXELS_PER_UNIT / shown.PixelsPerUnit);
        pictures[0].Sprite = photographer.Capture((int)size.X, (int)size.Y, format, quality);
    }
}
