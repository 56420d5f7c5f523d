using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// A camera that photographs one spot of the room when it is tapped. The photograph appears on the screen of a computer, and on the paper
/// of a printer.
/// </summary>
[Saved]
public class CameraWithPrinter : Prop
{
    // Saves contain the names of these fields, so the misspelt ones can't be corrected.
    public Clickable cameraClickable = null!;
    public ActionGameObjectAnimator? computerAnimation; // the pictures on the computer; the first is the photograph
    public SpriteRenderer[] spriteRendererComputerToChangeArray = []; // where the photograph appears on the computer
    public SpriteRenderer[] spriteRendererPaperToChangeArray = []; // where the photograph appears on the paper
    public Vector2 printedPictureSize; // pixels of the photograph at quality 1
    public GameObject pictiureToTakePositionGameobject = null!; // an empty object in the middle of what is photographed
    public float pictureZoom = 1; // the height of what is photographed, as a share of the screen's height
    public int pictureQuality = 1; // at 2, the photograph has twice as many pixels across and upwards, but looks as large

    private float _halfScreenHeight; // units
    private Sprite? _photograph;

    protected override void Start()
    {
        _halfScreenHeight = Camera.Main!.OrthographicSize;
        WhenTapped(cameraClickable, () => SetPicture(TakePicture()));
        WhenGone(DestroyPhotograph);
    }

    public Sprite TakePicture() => Snapshot.Take(
        marker: pictiureToTakePositionGameobject,
        at: pictiureToTakePositionGameobject.Transform.PositionXY,
        width: (int)printedPictureSize.X,
        height: (int)printedPictureSize.Y,
        size: pictureZoom * _halfScreenHeight,
        quality: pictureQuality);

    /// <summary>Shows a photograph on the computer and on the paper, and destroys the one that was there before.</summary>
    public void SetPicture(Sprite picture)
    {
        computerAnimation.OrNone()?.Display(newIndex: 0, newDirection: 0);
        foreach (SpriteRenderer screen in spriteRendererComputerToChangeArray) screen.Sprite = picture;
        foreach (SpriteRenderer paper in spriteRendererPaperToChangeArray) paper.Sprite = picture;
        DestroyPhotograph();
        _photograph = picture;
    }

    private void DestroyPhotograph()
    {
        DestroyNow(_photograph.OrNone()?.Texture);
        DestroyNow(_photograph);
    }
}
