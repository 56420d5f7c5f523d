using Content;
using Content.Art;
using Framework.Extensions;

namespace Play;

/// <summary>Tests of the cameras that show their pictures somewhere else: on a computer, a hand screen or large screens.</summary>
public class CameraTests : PropTest
{
    [Fact]
    public void A_portrait_is_seen_on_the_computer_and_on_paper()
    {
        Furnish(room => room.AddPortraitCamera(500, 650, 250, 440, room.AddFurniture("Table", 900, 606)));
        for (int tap = 0; tap < 2; tap++)
        {
            Tap("Table/Computer");
            Assert.True(IsShown("computer-screen-2"));
            Tap("Portrait camera");
            CameraWithPrinter camera = Part<CameraWithPrinter>("Portrait camera");
            Sprite shown = camera.spriteRendererComputerToChangeArray[0].Sprite!;
            Assert.Equal(300, shown.Texture.Width);
            Assert.Equal(200, shown.Texture.Height);
            Assert.Equal(200f, shown.PixelsPerUnit);
            Assert.Same(shown, camera.spriteRendererPaperToChangeArray[0].Sprite);
            Assert.False(IsShown("computer-screen-2"));
        }

        LeaveAndComeBack();
        Assert.Contains(Part<Transform>("Computer/Screen").GetComponentsBelow<SpriteRenderer>(),
            picture => picture.Sprite?.Name == "computer-screen-1");
    }

    [Fact]
    public void The_hand_screen_shows_what_the_duck_sees_also_after_a_load()
    {
        Furnish(room => room.AddToyCamera(400, 720, 800, 720));
        for (int visit = 0; visit < 2; visit++)
        {
            Tap(Toy("toy-camera"));
            Sprite seen = Toy("Hand screen").GetComponentBelow<SpriteRenderer>()!.Sprite!;
            Assert.Equal(224, seen.Texture.Width);
            Assert.Equal(152, seen.Texture.Height);
            Assert.Equal(200f, seen.PixelsPerUnit);
            Assert.True(IsShown("toy-camera/Picture") && IsShown("Hand screen"));
            LeaveAndComeBack();
        }
    }

    [Fact]
    public void A_hand_screen_that_was_thrown_away_grows_back_though_the_duck_takes_a_picture()
    {
        Furnish(room => room.AddToyCamera(400, 720, 800, 720));
        Toy("Hand screen").DestroyMe();
        Tap(Toy("toy-camera"));
        LeaveAndComeBack();
        WaitSeconds(35);
        Tap(Toy("Hand screen"));
    }

    [Fact]
    public void Screens_show_the_stage_live_until_the_next_tap_or_visit()
    {
        Furnish(room => room.AddFilmedStage(350, 640, room.AddScreen(1000, 200)));
        List<SpriteRenderer> pictures = Part<SpriteRenderer>("Screen/screen-dark").Transform.Parent!.GetComponentsBelow<SpriteRenderer>();
        SpriteRenderer screen = pictures.Single(picture => !picture.IsEnabled); // the one that shows the stage after a tap
        Tap("Film camera");
        Assert.True(screen.IsEnabled);
        Assert.Equal(158, screen.Sprite!.Texture.Width);
        Assert.True(IsShown("Theatre/Eye"));
        WaitSeconds(2);
        AssertAllocatesNothing(() => WaitSeconds(2));

        LeaveAndComeBack();
        Assert.False(IsShown("Theatre/Eye"));
        Assert.Equal(0, CountPlaying(Sounds.PictureMachine.Film));
        Tap("Film camera");
        Tap("Film camera");
        Assert.False(IsShown("Theatre/Eye"));
    }
}
