using Content;
using Content.Castle;
using Content.Household;
using Content.Railway;
using Content.Toys;
using Framework.Custom;

namespace Play;

/// <summary>
/// Tests the washing machine. Its window shows a cloth for each thing in the drum. While the door is open, each tap on the washing takes
/// one thing out.
/// </summary>
public class WashingMachineTests() : PropTest(FurnishRoom)
{
    private const string DOOR = "Washing machine/Door";
    private const string START_BUTTON = "Washing machine/washer-button";
    private const string WASHING = "Washing machine/Washing"; // the area from which a finger takes things out

    private static Socket Drum => Part<WashingMachine>("Washing machine").socket;

    private static List<Color> ColoursOfCloths => Part<WashingMachine>("Washing machine").colorsClothesFromMachine;

    private static string Timer => Part<TextMesh>("Washing machine/Lettering").Text;

    private static void FurnishRoom(Stage room)
    {
        room.AddWashingMachine(640, 606).AddToy(WashingMachines.Soap, 0);
        room.AddToy(Icons.Drum, Stuff.Wood, 1000, 720, height: 60); // can't be washed

        room.AddClothing(Clothes.Pullover, 300, 700);
        room.AddClothing(Clothes.Tee, 420, 700);
        room.AddClothing(Clothes.Jeans, 180, 700);
        room.AddClothing(Clothes.Skirt, 1100, 700);
        room.AddToy(Towels.Blue, 480, 740);
        room.AddToy(WashingMachines.Cloth, 900, 712);
        room.AddToy(Clothes.Socks.Make(), 1180, 740);
        room.AddToy(Clothes.RainBoots.Make(), 1220, 740);
        room.AddToy(Clothes.WoollyHat.Make(), 1280, 740);
        room.AddToy(CuddlyToys.TeddyBear, 60, 740);

        // Other machines know these by a kind of their own.
        room.AddToy(CuddlyToys.Crab, 120, 740).OfKind(LuggageScanners.CrabKind);
        room.AddToy(SewingMachines.Fabric(0), 1060, 740);
    }

    [Fact]
    public void It_opens_for_clothes_takes_a_cloth_and_towels_too_and_gives_them_back()
    {
        var clothColour = Color.Hex(0xace2d1);
        var towelColour = Color.Hex(0x66bfd9);

        // The door opens by itself for the pullover. The drum stays outside.
        foreach (string thing in new string[] { "pullover", "drum", "wiping-cloth", "towel-folded-sea" }) PutIntoDrum(thing);
        Assert.Equal(["pullover", "wiping-cloth", "towel-folded-sea"], Drum.Elements.Select(item => item.Name));
        Assert.True(IsShown("washer-cloth-1"));
        Assert.True(IsShown("washer-cloth-3"));
        Assert.False(IsShown("washer-cloth-4"));
        Assert.Equal([Clothes.Pullover.Color, clothColour, towelColour], ColoursOfCloths);

        LeaveAndComeBack();
        Assert.Equal(3, ColoursOfCloths.Count);
        for (int thing = 0; thing < 3; thing++) Tap(WASHING);
        Assert.Equal(0, Drum.Count);
        Assert.True(Toy("pullover").GameObject.IsActiveInHierarchy);
        Assert.False(IsShown("washer-cloth-1"));
    }

    [Theory]
    [InlineData("sock-left"), InlineData("rain-boot-left"), InlineData("woolly-hat")]
    [InlineData("teddy-bear"), InlineData("crab"), InlineData("fabric-dots")]
    public void Whatever_is_worn_or_soft_is_seen_in_its_drum_and_comes_out_again(string thing)
    {
        Tap(DOOR);
        PutIntoDrum(thing);
        Assert.Equal(1, Drum.Count);
        Assert.True(IsShown("washer-cloth-1"));
        Assert.False(Toy(thing).GameObject.IsActiveInHierarchy); // the cloth is shown in its place

        Tap(WASHING);
        Assert.Equal(0, Drum.Count);
        Assert.True(Toy(thing).GameObject.IsActiveInHierarchy);
    }

    [Fact]
    public void Each_thing_that_is_taken_out_hides_one_of_its_four_cloths()
    {
        Tap(DOOR);
        foreach (string thing in new string[] { "pullover", "wiping-cloth", "towel-folded-sea", "teddy-bear", "crab" }) PutIntoDrum(thing);
        Assert.True(IsShown("washer-cloth-4"));
        Tap(WASHING);
        Assert.Equal(4, Drum.Count);
        Assert.False(IsShown("washer-cloth-4"));
        Assert.True(IsShown("washer-cloth-3"));
        Tap(WASHING);
        Assert.False(IsShown("washer-cloth-3"));
    }

    [Fact]
    public void Whoever_pulls_at_the_washing_holds_it()
    {
        Tap(DOOR);
        PutIntoDrum("pullover");
        Finger finger = Press(Part<Clickable>(WASHING));
        finger.MoveTo(finger.WorldPoint - new Vector2(3, 0), frames: 10).Rest(2);
        Assert.True(Toy("pullover").IsInHand);
        Assert.True(Vector2.Distance(finger.WorldPoint, Toy("pullover").Transform.PositionXY) < 0.5f);
    }

    [Fact]
    public void It_washes_for_an_hour_of_eight_seconds_with_suds_if_there_is_soap()
    {
        Tap("Washing machine/Tray");
        Vector2 tray = Part<Transform>("Washing machine/Tray/Open/Inside").PositionXY;
        Hold(Toy("detergent"), tray + new Vector2(-0.7f, 2.4f)).Up(); // the tray's part has its pivot at the foot of the machine
        Tap(START_BUTTON);
        WaitSeconds(1.4f);
        Assert.Equal("60:00", Timer);
        Assert.True(IsShown("Washing machine/Suds"));

        WaitSeconds(7);
        Assert.Equal("", Timer);
        Tap(START_BUTTON); // the soap is used up now
        WaitSeconds(1);
        Assert.False(IsShown("Washing machine/Suds"));
    }

    [Fact]
    public void Left_while_it_washes_it_is_at_rest_and_works_again_afterwards()
    {
        Tap(DOOR);
        Tap(START_BUTTON);
        WaitSeconds(3);

        LeaveAndComeBack();

        Assert.Equal(0, CountPlaying(Sounds.House.WashingMachine));
        Assert.Equal(0f, TiltOf(Part<Transform>("Washing machine/Body")));
        Assert.Equal("", Timer);
        Tap(DOOR);
        PutIntoDrum("tee");
        Assert.Equal(1, Drum.Count);
    }

    [Fact]
    public void Nothing_comes_out_through_the_shut_door_and_all_of_it_through_the_open_one()
    {
        string[] things = ["pullover", "tee", "jeans", "skirt", "wiping-cloth"];

        Tap(DOOR);
        foreach (string thing in things) PutIntoDrum(thing);
        Assert.Equal(things.Length, Drum.Count);

        Tap(START_BUTTON); // shuts the door, and washes
        WaitSeconds(2);
        Tap(Drum.Transform.PositionXY);
        Assert.Equal(things.Length, Drum.Count);

        WaitSeconds(8);
        Tap(DOOR);
        for (int thing = 0; thing < things.Length; thing++) Tap(WASHING);
        Assert.Equal(0, Drum.Count);
    }

    private void PutIntoDrum(string thing) => Carry(Toy(thing), Drum.Transform.PositionXY + new Vector2(0, 0.3f));
}
