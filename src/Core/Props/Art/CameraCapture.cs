using Framework.Actions;

namespace Framework.Extensions;

/// <summary>The camera of a toy that takes photographs, and shows them on another toy, such as a small screen.</summary>
[Saved]
public class CameraCapture : Behaviour
{
    public Camera? cam;

    private ModuleCameraCapture? _photographer; // null without a camera

    protected override void Start()
    {
        if (cam == null) Debug.LogWarning($"{GetType().FullName} no camera defined on {Name}", this);
        else _photographer = new ModuleCameraCapture(cam);
    }

    /// <summary>Takes a photograph, and shows it in place of the first picture of a thing, in the same size.</summary>
    /// <param name="draggable">The thing, or null if it is in another room. Then nothing happens.</param>
    /// <param name="quality">A higher quality gives the photograph more pixels, but not another size.</param>
    public virtual void Capture(Draggable? draggable, TextureFormat format, float quality)
    {
        if (_photographer is null || draggable == null) return;
        bool wasActive = draggable.GameObject.IsActiveSelf; // a thing that was thrown away is off until it comes back
        draggable.GameObject.IsActiveSelf = false; // the thing must not be on its own photograph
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
        List<SpriteRenderer> pictures = draggable.GetComponentsBelow<SpriteRenderer>(includeInactive: true);
        if (FindPhotographSize(pictures) is not { } size)
        {
            Debug.LogWarning($"{GetType().Name} found no sprite renderer on {draggable.Name}", this);
            return;
        }
        pictures[0].Sprite = photographer.Capture((int)size.X, (int)size.Y, format, quality);
    }

    /// <summary>Returns how many pixels the first picture needs at quality 1, or null if there is nothing to measure.</summary>
    private static Vector2? FindPhotographSize(List<SpriteRenderer> pictures)
    {
        // Photographs aren't saved, so after a load the first picture is empty. Then the next one counts: a blank of the same size.
        Sprite? measured = pictures.Find(picture => picture.Sprite != null)?.Sprite;
        if (measured is null) return null;
        return measured.Rect.Size * (ModuleCameraCapture.DEFAULT_PIXELS_PER_UNIT / measured.PixelsPerUnit);
    }
}
