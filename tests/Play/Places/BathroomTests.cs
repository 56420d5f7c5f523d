using Content;
using Framework.Extensions;

namespace Play;

public class BathroomTests() : PlaceTest(Bathroom.Definition)
{
    [Theory]
    [InlineData("Muddy duck", true)]
    [InlineData("Duck", false)]
    public void The_sponge_foams_only_on_what_is_dirty(string duck, bool foams)
    {
        Hold(Toy("Sponge"), Toy(duck).Transform.PositionXY + new Vector2(0, 0.2f));

        Assert.Equal(foams, IsShown("sponge-soapy"));
        Assert.False(IsShown($"{duck}/duck-dirty"));
    }

    [Theory, InlineData("soap"), InlineData("wiping-cloth")]
    public void Mud_comes_off_with_soap_or_a_cloth_too(string toy)
    {
        Hold(Toy(toy), Toy("Muddy duck").Transform.PositionXY + new Vector2(0, 0.2f));

        Assert.False(IsShown("Muddy duck/duck-dirty"));
    }

    [Fact]
    public void A_toothbrush_foams_at_a_mouth()
    {
        Hold(Toy("toothbrush-coral"), Person("Tess").socketData.mouth!.Transform.PositionXY).Rest(frames: 12);

        Assert.True(Part<Transform>("toothbrush-coral/Foam").GetComponentBelow<ParticleSystem>() is { ParticleCount: > 0 });
    }

    [Fact]
    public void A_toothbrush_that_is_let_go_at_a_mouth_stands_in_its_mug_again()
    {
        Draggable brush = Toy("toothbrush-coral");
        Transform picture = brush.Transform.GetChild(0);
        Transform mug = brush.Transform.Parent!;
        Vector2 place = picture.PositionXY;

        Carry(brush, Person("Tess").socketData.mouth!);

        AssertNear(place, picture.PositionXY, within: 0.05f);
        Assert.Equal(mug, brush.Transform.Parent);
    }

    [Theory]
    [InlineData(840, 718, true)]
    [InlineData(930, 718, false)] // half of the towel lies beside the mat
    public void The_towel_spreads_at_a_tap_only_if_it_lies_wholly_on_the_bath_mat(float x, float y, bool spreads)
    {
        Carry(Toy("Towel"), 600, 700);
        Carry(Toy("Towel"), x, y);
        Assert.False(IsShown("Towel/Flat"));

        Tap(Toy("Towel"));

        Assert.Equal(spreads, IsShown("Towel/Flat"));
    }

    [Fact]
    public void The_open_toilet_swallows_a_toy_which_comes_back_and_the_shut_one_does_not()
    {
        Vector2 aboveBowl = Part<Socket>("Toilet/Open/Inside").Transform.PositionXY + new Vector2(0, 0.4f);
        Vector2 home = Toy("Sponge").Transform.PositionXY;

        Carry(Toy("Sponge"), aboveBowl);
        Assert.False(IsShown("Sponge"));

        Tap("Toilet/Open");
        Carry(Toy("diving-mask"), aboveBowl);
        Assert.True(IsShown("diving-mask"));

        WaitSeconds(35);
        Assert.True(IsShown("Sponge"));
        AssertNear(home, Toy("Sponge").Transform.PositionXY, within: 0.05f);
    }

    [Fact]
    public void Dye_stays_in_the_hair_until_shampoo_washes_it_out()
    {
        Color naturalColor = Part<CharacterHair>("Hattie/Hair").GetColor();

        Use("hair-dye-teal", "Hattie/Wig Socket", above: 0.9f);
        Restart();
        Assert.True(Part<CharacterHair>("Hattie/Hair").GetColor().Compare(Color.Hex(0x35aeb0)));

        Use("Shampoo", "Hattie/Wig Socket", above: 0.9f);
        Assert.True(Part<CharacterHair>("Hattie/Hair").GetColor().Compare(naturalColor));
    }

    [Fact]
    public void A_bottle_that_was_pouring_when_the_game_closed_stands_upright_afterwards()
    {
        Hold(Toy("hair-dye-pink"), Part<Socket>("Tess/Wig Socket").Transform.PositionXY + new Vector2(0, 0.9f)).Rest(frames: 20);
        Assert.NotEqual(0, TiltOf(PictureOf("hair-dye-pink")), tolerance: 30f);

        Restart();
        WaitSeconds(2);

        Assert.Equal(0, TiltOf(PictureOf("hair-dye-pink")), 0.5f);
    }

    [Fact]
    public void Soap_takes_the_lipstick_off()
    {
        SpriteRenderer lips = Toy("Tess").GetComponentBelow<CharacterFace>()!.visualData.mouthOuter!;
        Color own = lips.GetUnlitColor();
        Tap(All<Clickable>().Find(door => door.Name == "Shut")!); // the mirror cabinet with the lipstick

        Use("lipstick", "Tess/Mouth Socket");
        Assert.NotEqual(own, lips.GetUnlitColor());

        Use("soap", "Tess/Mouth Socket");
        Assert.Equal(own, lips.GetUnlitColor());
    }

    /// <summary>Holds a toy to a socket of somebody for a moment, and puts it down on the floor beside them.</summary>
    /// <param name="above">How far above the socket the toy is held, in units.</param>
    private void Use(string toy, string socket, float above = 0)
    {
        Vector2 target = Part<Socket>(socket).Transform.PositionXY;
        var floorBeside = new Vector2(target.X + 1.5f, 0.4f);
        Hold(Toy(toy), target + new Vector2(0, above)).Rest(frames: 12).MoveTo(floorBeside).Rest(frames: 8).Up();
        WaitSeconds(1);
    }
}
