using Framework.Actions;

namespace Framework.Extensions;

/// <summary>A tap on it photographs a spot of the room, and shows the picture on a screen and on paper.</summary>
[Saved]
public class CameraWithPrinter : Prop
{
    public Clickable cameraClickable = null!;
    public ActionGameObjectAnimator? computerAnimation; // its first frame shows the picture
    public SpriteRenderer[] spriteRendererComputerToChangeArray = [];
    public SpriteRenderer[] spriteRendererPaperToChangeArray = [];
    public Vector2 printedPictureSize; // hundredths of a unit
    public GameObject pictiureToTakePositionGameobject = null!;
    public float pictureZoom = 1; // of the main camera's view
    public int pictureQuality = 1; // more pixels, for the same size in the world

    private float _zoomBase;
    private Sprite? _picture;

    protected override void Start()
    {
        _zoomBase = Camera.Main!.OrthographicSize;
        WhenTapped(cameraClickable, () => SetPicture(TakePicture()));
        WhenGone(DestroyPicture);
    }

    public Sprite TakePicture() => Snapshot.Take(
        pictiureToTakePositionGameobject, pictiureToTakePositionGameobject.Transform.PositionXY,
        (int)printedPictureSize.X, (int)printedPictureSize.Y, pictureZoom * _zoomBase, pictureQuality);

    public void SetPicture(Sprite picture)
    {
        computerAnimation.OrNone()?.Display(0, 0);
        foreach (SpriteRenderer screen in spriteRendererComputerToChangeArray) screen.Sprite = picture;
        foreach (SpriteRenderer paper in spriteRendererPaperToChangeArray) paper.Sprite = picture;
        DestroyPicture(); // the one before, which nothing shows any more
        _picture = picture;
    }

    private void DestroyPicture()
    {
        DestroyNow(_picture.OrNone()?.Texture);
        DestroyNow(_picture);
    }
}
