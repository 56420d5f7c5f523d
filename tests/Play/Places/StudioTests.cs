using Content;
using Framework.Custom;

namespace Play;

public class StudioTests() : PlaceTest(Studio.Definition)
{
    private const int PHOTOGRAPH_WIDTH = 224; // pixels

    [Fact]
    public void A_signature_is_accepted_four_seconds_after_the_last_stroke_and_hangs_on_the_wall()
    {
        // Each wait ends shortly before or after the sheet closes by itself.
        Tap("Signature pad");
        Assert.True(IsShown("Sheet to sign"));
        WaitSeconds(3);
        Vector2 middle = Screen.Size / 2;
        FingerDownOnScreen(middle).MoveOnScreenTo(middle + new Vector2(200, 50), frames: 5).Up();
        WaitSeconds(3);
        FingerDownOnScreen(middle).MoveOnScreenTo(middle - new Vector2(200, 50), frames: 5).Up();
        WaitSeconds(3.8f);
        Assert.True(IsShown("Sheet to sign"));

        WaitSeconds(0.4f);
        Assert.False(IsShown("Sheet to sign"));
        Assert.Same(Part<CheckSignature>("Ink").raw.Texture, Part<RawImage>("Signature").Texture);

        Tap("Signature pad"); // this time, nobody signs
        WaitSeconds(9);
        Assert.True(IsShown("Sheet to sign"));
        WaitSeconds(1.3f);
        Assert.False(IsShown("Sheet to sign"));
    }

    [Fact]
    public void A_stroke_that_the_back_key_breaks_off_does_not_go_on_when_the_sheet_is_opened_again()
    {
        Tap("Signature pad");
        Finger finger = FingerDownOnScreen(Screen.Size / 2);
        PressBack();
        finger.Up();
        Tap("Signature pad");
        Assert.True(IsShown("Sheet to sign"));
        Assert.False(Part<CheckSignature>("Ink").canDraw);
    }

    [Fact]
    public void A_brush_paints_the_canvas_that_it_is_held_to()
    {
        Hold(Toy("brush-coral"), Part<Socket>("Canvas easel/Within a brush's reach").Transform.PositionXY + new Vector2(0, 1.2f));
        Assert.Equal("canvas-boat", SpriteOf("Canvas easel/canvas-boat-begun"));
    }

    [Fact]
    public void A_clay_snail_comes_back_to_its_place_above_the_crayons()
    {
        Tap(Toy("clay-snail"));
        WaitSeconds(2);
        AssertNear(default(Vector3), PictureOf("clay-snail").LocalPosition);
    }

    [Fact]
    public void The_duck_finds_its_screen_again_after_each_was_in_another_place()
    {
        // The duck is the toy camera. Its photographs appear on the hand screen.
        foreach (string toy in new string[] { "Hand screen", "toy-camera" })
        {
            Carry(Toy(toy), Street.Definition);
            Carry(Toy(toy), Studio.Definition);
        }
        Tap(Toy("toy-camera"));
        Assert.Equal(PHOTOGRAPH_WIDTH, Toy("Hand screen").GetComponentBelow<SpriteRenderer>()!.Sprite!.Texture.Width);
    }

    [Fact]
    public void The_duck_takes_pictures_where_nobody_has_ever_been()
    {
        // A second finger holds the screen while the first carries the duck through the door.
        Hold(Toy("Hand screen"), DoorTo(Street.Definition).Transform.PositionXY + new Vector2(6, 2));
        Carry(Toy("toy-camera"), to: Street.Definition);

        Tap(Toy("toy-camera"));

        Assert.Equal(PHOTOGRAPH_WIDTH, Toy("Hand screen").GetComponentBelow<SpriteRenderer>()!.Sprite!.Texture.Width);
    }

    [Fact]
    public void A_tap_rolls_another_picture_down_behind_who_is_photographed()
    {
        foreach (string next in new string[] { "photo-backdrop-meadow", "photo-backdrop-sea", "photo-backdrop" })
        {
            Tap("Backdrop/photo-backdrop");
            Assert.Equal(next, SpriteOf("Backdrop/photo-backdrop"));
        }
    }
}
