using Content;
using Content.Castle;
using Content.Household;
using Content.Railway;
using Content.Toys;
using Framework.Custom;

namespace Play;

public class WashingMachineTests() : PropTest(FurnishRoom)
{
    private static Socket Drum => Part<WashingMachine>("Washing machine").socket;

    private static List<Color> Colours => Part<WashingMachine>("Washing machine").colorsClothesFromMachine;

    private static string Timer => Part<TextMesh>("Washing machine/Lettering").Text;

    private static void FurnishRoom(Stage room)
    {
        room.AddWashingMachine(640, 606).AddToy(WashingMachines.Soap, 0);
        room.AddClothing(Clothes.Pullover, 300, 700);
        room.AddClothing(Clothes.Tee, 420, 700);
        room.AddClothing(Clothes.Jeans, 180, 700);
        room.AddClothing(Clothes.Skirt, 1100, 700);
        room.AddToy(Towels.Blue, 480, 740);
        room.AddToy(WashingMachines.Cloth, 900, 712);
        room.AddToy(Icons.Drum, Stuff.Wood, 1000, 720, height: 60);
        room.AddToy(Clothes.Socks.Make(), 1180, 740);
        room.AddToy(Clothes.RainBoots.Make(), 1220, 740);
        room.AddToy(Clothes.WoollyHat.Make(), 1280, 740);
        room.AddToy(CuddlyToys.TeddyBear, 60, 740);
        room.AddToy(CuddlyToys.Crab, 120, 740).OfKind(LuggageScanners.CrabKind);
        room.AddToy(SewingMachines.Fabric(0), 1060, 740);
    }

    [Fact]
    public void It_opens_for_clothes_takes_a_cloth_and_towels_too_and_gives_them_back()
    {
        foreach (string thing in new string[] { "pullover", "drum", "wiping-cloth", "towel-folded-sea" }) Put(thing);
        Assert.Equal(["pullover", "wiping-cloth", "towel-folded-sea"], Drum.Elements.Select(item => item.Name));
        Assert.Equal((true, true, false), (IsShown("washer-cloth-1"), IsShown("washer-cloth-3"), IsShown("washer-cloth-4")));
        Assert.Equal([Clothes.Pullover.Color, Color.Hex(0xace2d1), Color.Hex(0x66bfd9)], Colours);

        LeaveAndComeBack();
        Assert.Equal(3, Colours.Count);
        for (var i = 0; i < 3; i++) Tap("Washing machine/Washing");
        Assert.Equal(0, Drum.Count);
        Assert.True(Toy("pullover").GameObject.IsActiveInHierarchy);
        Assert.False(IsShown("washer-cloth-1"));
    }

    [Theory, InlineData("sock-left"), InlineData("rain-boot-left"), InlineData("woolly-hat")]
    [InlineData("teddy-bear"), InlineData("crab"), InlineData("fabric-dots")] // also if others know them as something else
    public void Whatever_is_worn_or_soft_is_seen_in_its_drum_and_comes_out_again(string thing)
    {
        Tap("Washing machine/Door");
        Put(thing);
        Assert.Equal((1, true, false), (Drum.Count, IsShown("washer-cloth-1"), Toy(thing).GameObject.IsActiveInHierarchy));
        Tap("Washing machine/Washing");
        Assert.Equal((0, true), (Drum.Count, Toy(thing).GameObject.IsActiveInHierarchy));
    }

    [Fact]
    public void Whoever_pulls_at_the_washing_holds_it()
    {
        Tap("Washing machine/Door");
        Put("pullover");
        Finger finger = Press(Part<Clickable>("Washing machine/Washing"));
        finger.MoveTo(finger.WorldPoint - new Vector2(3, 0), frames: 10).Rest(2);
        Assert.True(Toy("pullover").IsInHand);
        Assert.True(Vector2.Distance(finger.WorldPoint, Toy("pullover").Transform.PositionXY) < 0.5f);
    }

    [Fact]
    public void It_washes_for_an_hour_of_eight_seconds_with_suds_if_there_is_soap()
    {
        Tap("Washing machine/Tray");
        Hold(Toy("detergent"), Part<Transform>("Washing machine/Tray/Open/Inside").PositionXY + new Vector2(-0.7f, 2.4f)).Up();
        Tap("Washing machine/washer-button");
        WaitSeconds(1.4f);
        Assert.Equal("60:00", Timer);
        Assert.True(IsShown("Washing machine/Suds"));

        WaitSeconds(7);
        Assert.Equal("", Timer);
        Tap("Washing machine/washer-button");
        WaitSeconds(1);
        Assert.False(IsShown("Washing machine/Suds"));
    }

    [Fact]
    public void Left_while_it_washes_it_is_at_rest_and_works_again_afterwards()
    {
        Tap("Washing machine/Door");
        Tap("Washing machine/washer-button");
        WaitSeconds(3);

        LeaveAndComeBack();

        Assert.Equal((0, 0f, ""), (CountPlaying(Sounds.House.WashingMachine), TiltOf(Part<Transform>("Washing machine/Body")), Timer));
        Tap("Washing machine/Door");
        Put("tee");
        Assert.Equal(1, Drum.Count);
    }

    [Fact]
    public void Nothing_comes_out_through_the_shut_door_and_all_of_it_through_the_open_one()
    {
        Tap("Washing machine/Door");
        foreach (string thing in new string[] { "pullover", "tee", "jeans", "skirt", "wiping-cloth" }) Put(thing);
        Assert.Equal(5, Drum.Count);

        Tap("Washing machine/washer-button");
        WaitSeconds(2);
        Tap(Drum.Transform.PositionXY);
        Assert.Equal(5, Drum.Count);

        WaitSeconds(8);
        Tap("Washing machine/Door");
        for (var i = 0; i < 5; i++) Tap("Washing machine/Washing");
        Assert.Equal(0, Drum.Count);
    }

    private void Put(string thing) => Carry(Toy(thing), Drum.Transform.PositionXY + new Vector2(0, 0.3f));
}
