namespace Framework.Extensions;

/// <summary>Photographs what lies in front of it, onto the blank photo in its tray.</summary>
[Saved]
public class PhotoCamera : Behaviour
{
    public Transform imagePool = null!; // the tray
    public float zoom = 1; // of the main camera's view
    public int quality = 1; // more pixels, for the same size in the world
    public Vector2 pictureOffset; // from the camera to the middle of the picture

    private float zoomBase;

    protected override void Start() => zoomBase = Camera.Main!.OrthographicSize;

    public void SetOffset(Vector2 offset) => pictureOffset = offset;

    public void SetZoom(float value) => zoom = value;

    /// <summary>Nothing happens without a photo that is still blank.</summary>
    public void CaptureImage()
    {
        if (BlankPhoto() is not { Sprite: { } blank } photo) return;
        GameObject.IsActiveSelf = false; // neither it nor its tray is in the picture
        try
        {
            int width = blank.Texture.Width;
            int height = blank.Texture.Height;
            photo.Sprite = Snapshot.Take(
                GameObject, Transform.PositionXY + pictureOffset, width, height, zoom * zoomBase, quality);
        }
        finally
        {
            GameObject.IsActiveSelf = true;
        }
    }

    // A sound may hang in the tray, too.
    private SpriteRenderer? BlankPhoto()
    {
        SpriteRenderer? photo =
            imagePool.Children.Select(paper => paper.GetComponentBelow<SpriteRenderer>()).FirstOrDefault(it => it != null);
        return photo is { Sprite.Name: Snapshot.NAME } ? null : photo;
    }
}
