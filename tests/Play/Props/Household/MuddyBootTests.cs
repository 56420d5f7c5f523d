using Content;
using Content.Household;
using Framework.Custom;

namespace Play;

public class MuddyBootTests() : PropTest(FurnishRoom)
{
    private static bool IsClean => IsShown("muddy-boot-left/boot-clean") && !IsShown("muddy-boot-left/muddy-boot-left");

    private static bool IsDuckDirty => IsShown("duck-dirty");

    private static void FurnishRoom(Stage room)
    {
        room.AddBath(300, 640);
        room.AddWashingMachine(1000, 606);
        room.AddClothing(Clothes.MuddyBoots, 620, 730);
        room.AddToy(Sponges.Sponge, 760, 730);
        room.AddToy(Pictures.Bathroom.DuckClean, Stuff.Plastic, 1200, 730).GetsDirty(Pictures.Bathroom.DuckDirty);
    }

    [Fact]
    public void A_sponge_cleans_it_and_then_it_soils_nobody()
    {
        RubOverTheDuck();
        Assert.Equal((false, true), (IsClean, IsDuckDirty));

        Hold(Toy("Sponge"), Above("muddy-boot-left")).Up();
        Hold(Toy("Sponge"), Above("duck-clean")).Up();
        Assert.Equal((true, false), (IsClean, IsDuckDirty));

        RubOverTheDuck();
        Assert.Equal((true, false), (IsClean, IsDuckDirty));
    }

    [Fact]
    public void It_comes_clean_in_the_bath()
    {
        Carry(Toy("muddy-boot-left"), Part<Transform>("Bath/Shelf").PositionXY + new Vector2(0, 0.5f));
        WaitSeconds(0.5f);
        Assert.True(IsClean);
    }

    [Fact]
    public void It_comes_clean_out_of_the_washing_machine_once_that_has_washed()
    {
        Socket drum = Part<WashingMachine>("Washing machine").socket;
        Tap("Washing machine/Door");
        Carry(Toy("muddy-boot-left"), drum.Transform.PositionXY + new Vector2(0, 0.3f));
        Tap("Washing machine/Washing");
        Assert.False(IsClean);

        Carry(Toy("muddy-boot-left"), drum.Transform.PositionXY + new Vector2(0, 0.3f));
        Assert.Equal(1, drum.Count);
        Tap("Washing machine/washer-button");
        WaitSeconds(10);
        Tap("Washing machine/Door");
        Tap("Washing machine/Washing");
        Assert.True(IsClean);
    }

    private void RubOverTheDuck()
    {
        Carry(Toy("muddy-boot-left"), Above("duck-clean"));
        Carry(Toy("muddy-boot-left"), 620, 730);
    }

    private static Vector2 Above(string toy) => Toy(toy).Transform.PositionXY + new Vector2(0, 0.2f);
}
