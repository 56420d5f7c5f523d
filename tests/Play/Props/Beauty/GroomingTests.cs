using Content;
using Content.Beauty;
using Content.Toys;
using Framework.Extensions;

namespace Play;

/// <summary>Tests of scissors, hair dye, lotion and a magic wand, which work on whom they are held to.</summary>
public class GroomingTests() : PropTest(FurnishRoom)
{
    private static string HairStyle => Person("Zuri").FindOwn<CharacterHair>()!.normalSprite!.Name;

    private static Color HairColor => Person("Zuri").FindOwn<CharacterHair>()!.GetColor();

    private static Vector2 TopOfHead => Part<Socket>("Zuri/Wig Socket").Transform.PositionXY + new Vector2(0, 0.9f);

    private static void FurnishRoom(Stage room)
    {
        Surface shelf = room.AddGroup("Shelf", 200, 300).Layers(Pictures.LivingRoom.ShelfLong).AddShelf(-120, 120, -3);
        shelf.AddToy(Cosmetics.Scissors, -60);
        shelf.AddToy(Cosmetics.Lotion, 40);
        shelf.AddToy(Cosmetics.TealHairDye, 90);
        room.AddPerson(Cast.Zuri with { Wears = [] }, 760, 700);
        room.AddToy(CuddlyToys.Ewe, 1100, 740);
        room.AddToy(Playthings.MagicWand, 1240, 740);
    }

    [Fact]
    public void Each_cut_gives_hair_the_next_style_in_its_own_colour_but_scissors_that_pass_by_cut_nothing()
    {
        string style = HairStyle;
        Color color = HairColor;
        Vector2 aside = new(2.5f, 0);
        Finger finger = Hold(Toy("scissors"), TopOfHead - aside);
        finger.MoveTo(finger.WorldPoint + 2 * aside, frames: 6).Rest(frames: 20); // past the head
        AssertHair(style);

        finger.MoveTo(finger.WorldPoint - aside, frames: 6).Rest(frames: 20); // to the head
        AssertHair("short-front");
        finger.MoveTo(finger.WorldPoint + aside, frames: 6).Rest(frames: 20);
        finger.MoveTo(finger.WorldPoint - aside, frames: 6).Rest(frames: 20); // to the head once more
        AssertHair("bob-front");

        finger.Up();
        Restart();
        AssertHair("bob-front");

        void AssertHair(string expectedStyle)
        {
            Assert.Equal(expectedStyle, HairStyle);
            Assert.Equal(color, HairColor);
        }
    }

    [Fact]
    public void Dye_colours_whom_it_is_held_at_but_nobody_whom_it_is_carried_past()
    {
        Color naturalColor = HairColor;
        Color teal = Color.Hex(0x35aeb0);
        Vector2 aside = new(2.5f, 0);
        Finger finger = Hold(Toy("hair-dye-teal"), TopOfHead - aside);
        finger.MoveTo(finger.WorldPoint + 2 * aside, frames: 30).Rest(frames: 20); // past the head
        Assert.Equal(naturalColor, HairColor);

        finger.MoveTo(finger.WorldPoint - aside, frames: 6).Rest(frames: 20).Up(); // to the head
        Assert.Equal(teal, HairColor);
    }

    [Theory, InlineData("Mouth"), InlineData("Torso")]
    public void Lotion_is_rubbed_into_face_and_body(string part)
    {
        Finger finger = Hold(Toy("lotion-bottle"), Part<Socket>($"Zuri/{part} Socket").Transform.PositionXY);
        WaitSeconds(0.3f);
        Assert.True(Toy("lotion-bottle").GetComponentsBelow<ParticleSystem>().Exists(puff => puff.ParticleCount > 0));
        finger.Up();
    }

    [Fact]
    public void A_wand_that_is_let_go_at_an_animal_delights_it()
    {
        Hold(Toy("magic-wand"), Part<Socket>("ewe/Mouth").Transform.PositionXY).Up();
        WaitSeconds(0.3f);
        Assert.True(Toy("ewe").GetComponentsBelow<ParticleSystem>().Exists(hearts => hearts.ParticleCount > 0));
    }
}
