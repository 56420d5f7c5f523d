using Content;
using Content.Art;

namespace Play;

public class InstantCameraTests() : PropTest(FurnishRoom)
{
    private const string BUTTON = "Instant camera/photo-camera-button";

    private static Draggable Photo => Part<Draggable>("Instant camera/Refill/photo(Clone)");

    private static void FurnishRoom(Stage room)
    {
        room.AddInstantCamera(400, 612);
        room.AddCorkBoard(900, 250);
    }

    [Fact]
    public void It_prints_each_photo_once_and_takes_another_when_that_is_gone()
    {
        Draggable photo = Photo;
        Tap(BUTTON);
        Sprite taken = PictureOn(photo)!;
        Assert.Equal("capturedImage", taken.Name);
        Assert.Equal(192, taken.Texture.Width);
        Assert.Equal(144, taken.Texture.Height);
        Assert.Equal(new Vector2(0.96f, 0.72f), taken.Rect.Size / taken.PixelsPerUnit);
        Tap(BUTTON);
        Assert.Same(taken, PictureOn(photo));
        Assert.True(IsShown("Instant camera") && !IsShown("Instant camera/Flash") && !IsShown("photo-camera-button-pressed"));

        Carry(photo, 700, 720);
        WaitSeconds(3);
        Assert.NotSame(photo, Photo);
        Tap(BUTTON);
        Assert.Equal("capturedImage", PictureOn(Photo)!.Name);
    }

    [Fact]
    public void A_photo_comes_back_from_a_save_as_blank_paper_and_takes_another_picture()
    {
        for (int visit = 0; visit < 3; visit++)
        {
            Assert.Equal("photo-blank", PictureOn(Photo)!.Name);
            Tap(BUTTON);
            Assert.Equal("capturedImage", PictureOn(Photo)!.Name);
            LeaveAndComeBack();
        }
    }

    [Fact]
    public void A_photo_without_a_picture_stays_so()
    {
        Photo.GetComponentBelow<SpriteRenderer>()!.Sprite = null;
        Tap(BUTTON);
        Assert.Null(PictureOn(Photo));
    }

    [Fact]
    public void Each_picture_on_the_board_has_one_pin_also_after_a_load()
    {
        Draggable photo = Photo;
        Socket cork = Part<Socket>("Cork board/Pictures");
        Carry(photo, cork);
        Vector2 top = TopOf(photo);
        Assert.Single(Pins);

        LeaveAndComeBack();
        WaitSeconds(0.5f);
        Assert.Single(Pins);
        AssertNear(top, Pins[0].PositionXY, within: 0.02f);

        Carry(Part<Draggable>("Cork board/Pictures/photo(Clone)"), 1100, 720);
        Assert.Empty(Pins);
    }

    private static Transform[] Pins => [.. All<Transform>().Where(pin => pin.Name == "Pin(Clone)")];

    private static Vector2 TopOf(Draggable photo)
    {
        Rect bounds = photo.CalculateBoundsFromRenderers();
        return new Vector2(bounds.X, bounds.Y + bounds.Height / 2);
    }

    private static Sprite? PictureOn(Draggable photo) => photo.GetComponentBelow<SpriteRenderer>()!.Sprite;
}
