using Content;
using Content.Household;
using Framework.Extensions;

namespace Play;

public class ShampooTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        Surface shelf = room.AddGroup("Shelf", 200, 300).Layers(Pictures.LivingRoom.ShelfLong).AddShelf(-120, 120, -3);
        shelf.AddRoseShampoo(-60);
        shelf.AddPeachShampoo(0);
        room.AddPerson(Cast.Hattie with { Wears = [] }, 560, 700);
        room.AddPerson(Cast.Zuri with { Wears = [] }, 760, 700);
        room.AddPerson(Cast.Kofi with { Wears = [] }, 960, 700);
        room.AddToy(Sponges.Soap, 440, 720);
        room.AddToy(Towels.Blue, 200, 720);
        room.AddToy(Towels.Rolled(Pictures.Salon.TowelRollMint), 320, 720);
    }

    [Fact]
    public void Held_at_a_head_it_tilts_and_the_head_foams_on_while_it_is_held_at_another()
    {
        Finger finger = Hold(Toy("Shampoo"), Beside("Hattie"));
        WaitSeconds(0.4f);
        Assert.Equal(45, TiltOf(PictureOf("Shampoo")), tolerance: 1f);
        WaitSeconds(1.2f);
        Assert.Equal(0, TiltOf(PictureOf("Shampoo")));
        Assert.True(Foams("Hattie") && !Foams("Zuri"));

        finger.Up();
        Shampooed("Zuri");
        Assert.True(Foams("Hattie") && Foams("Zuri"));

        WaitSeconds(20);
        Assert.False(Foams("Hattie"));
    }

    [Theory, InlineData("Mouth"), InlineData("Torso")]
    public void Whoever_is_soaped_foams_too(string part)
    {
        Carry(Toy("soap"), Part<Socket>($"Zuri/{part} Socket"));
        Assert.True(Foams("Zuri") && !Foams("Hattie"));
    }

    [Theory, InlineData("towel-folded-sea"), InlineData("towel-roll-mint")]
    public void A_towel_ends_the_foam_and_keeps_the_head_dry_until_it_is_taken_off(string towel)
    {
        Shampooed("Hattie");
        Assert.True(Foams("Hattie"));
        Carry(Toy(towel), Part<Socket>("Hattie/Hat Socket"));
        Assert.False(Foams("Hattie"));

        Shampooed("Hattie");
        Assert.False(Foams("Hattie"));

        Carry(Toy(towel), 300, 700);
        Restart();
        Shampooed("Hattie");
        Assert.True(Foams("Hattie"));
    }

    private static Vector2 Beside(string who) =>
        Part<Socket>($"{who}/Wig Socket").Transform.PositionXY + new Vector2(0.5f, 0.9f);

    private static bool Foams(string who) =>
        Part<ShampooReceiver>($"{who}/Lather").GetComponentBelow<ParticleSystem>() is { ParticleCount: > 10 };

    private void Shampooed(string who)
    {
        Hold(Toy("Shampoo"), Beside(who)).Rest(30).Up();
        WaitSeconds(1);
    }
}
