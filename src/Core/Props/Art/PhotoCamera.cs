namespace Framework.Extensions;

/// <summary>
/// A camera on a stand that photographs the people in front of it. The photograph appears on the blank photo paper in the camera's tray.
/// </summary>
[Saved]
public class PhotoCamera : Behaviour
{
    public Transform imagePool = null!; // the tray
    public float zoom = 1; // the height of what is photographed, as a share of the screen's height
    public int quality = 1; // at 2, the photograph has twice as many pixels across and upwards, but the same size
    public Vector2 pictureOffset; // from the camera's pivot to the middle of what is photographed, in units

    private float _halfScreenHeight; // units

    protected override void Start() => _halfScreenHeight = Camera.Main!.OrthographicSize;

    public void SetOffset(Vector2 offset) => pictureOffset = offset;

    public void SetZoom(float value) => zoom = value;

    /// <summary>Takes a photograph, if there is a blank photo in the tray.</summary>
    public void CaptureImage()
    {
        if (FindBlankPhoto() is not { Sprite: { } blank } photo) return;
        GameObject.IsActiveSelf = false; // or the camera and its tray would be on the photograph
        try
        {
            int width = blank.Texture.Width;
            int height = blank.Texture.Height;
            photo.Sprite = Snapshot.Take(
                GameObject, Transform.PositionXY + pictureOffset, width, height, zoom * _halfScreenHeight, quality);
        }
        finally
        {
            GameObject.IsActiveSelf = true;
        }
    }

    /// <summary>Returns the picture of the photo in the tray, or null if there is no photo, or one that was printed already.</summary>
    private SpriteRenderer? FindBlankPhoto()
    {
        foreach (Transform child in imagePool.Children)
        {
            SpriteRenderer? photo = child.GetComponentBelow<SpriteRenderer>();
            if (photo == null) continue; // the tray also holds the object of a sound
            bool isPrinted = photo.Sprite?.Name == Snapshot.NAME;
            return isPrinted ? null : photo;
        }
        return null;
    }
}
