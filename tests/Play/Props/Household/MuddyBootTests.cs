using Content;
using Content.Household;
using Framework.Custom;

namespace Play;

/// <summary>
/// Tests muddy boots, which soil what they touch. A sponge, a bath and a washing machine clean them. The tests use the left boot, and a
/// duck that it can soil.
/// </summary>
public class MuddyBootTests() : PropTest(FurnishRoom)
{
    private const float BOOTS_X = 620;
    private const float FLOOR_Y = 730;

    private static Draggable Boot => Toy("muddy-boot-left");

    private static Socket Drum => Part<WashingMachine>("Washing machine").socket;

    private static bool IsDuckDirty => IsShown("duck-dirty");

    /// <summary>Whether the boot shows its clean picture in place of the muddy one, which has the same name as the boot.</summary>
    private static bool IsBootClean => IsShown("muddy-boot-left/boot-clean") && !IsShown("muddy-boot-left/muddy-boot-left");

    private static void FurnishRoom(Stage room)
    {
        room.AddBath(300, 640);
        room.AddWashingMachine(1000, 606);
        room.AddClothing(Clothes.MuddyBoots, BOOTS_X, FLOOR_Y);
        room.AddToy(Sponges.Sponge, 760, FLOOR_Y);
        room.AddToy(Pictures.Bathroom.DuckClean, Stuff.Plastic, 1200, FLOOR_Y).GetsDirty(Pictures.Bathroom.DuckDirty);
    }

    [Fact]
    public void A_sponge_cleans_it_and_then_it_soils_nobody()
    {
        RubBootOverDuck();
        Assert.False(IsBootClean);
        Assert.True(IsDuckDirty);

        Hold(Toy("Sponge"), JustAbove("muddy-boot-left")).Up();
        Hold(Toy("Sponge"), JustAbove("duck-clean")).Up();
        AssertBothAreClean();

        RubBootOverDuck();
        AssertBothAreClean();
    }

    [Fact]
    public void It_comes_clean_in_the_bath()
    {
        Carry(Boot, Part<Transform>("Bath/Shelf").PositionXY + new Vector2(0, 0.5f)); // the shelf is the bottom of the bath
        WaitSeconds(0.5f);
        Assert.True(IsBootClean);
    }

    [Fact]
    public void It_comes_clean_out_of_the_washing_machine_once_that_has_washed()
    {
        Tap("Washing machine/Door");
        PutBootIntoDrum();
        TakeBootOut(); // before the machine has washed
        Assert.False(IsBootClean);

        PutBootIntoDrum();
        Assert.Equal(1, Drum.Count);
        Tap("Washing machine/washer-button"); // shuts the door, and washes
        WaitSeconds(10);
        Tap("Washing machine/Door");
        TakeBootOut();
        Assert.True(IsBootClean);
    }

    private static void AssertBothAreClean()
    {
        Assert.True(IsBootClean);
        Assert.False(IsDuckDirty);
    }

    /// <summary>Puts the boot onto the duck, and then back to where it stood.</summary>
    private void RubBootOverDuck()
    {
        Carry(Boot, JustAbove("duck-clean"));
        Carry(Boot, BOOTS_X, FLOOR_Y);
    }

    private void PutBootIntoDrum() => Carry(Boot, Drum.Transform.PositionXY + new Vector2(0, 0.3f));

    private void TakeBootOut() => Tap("Washing machine/Washing");

    private static Vector2 JustAbove(string toy) => Toy(toy).Transform.PositionXY + new Vector2(0, 0.2f);
}
