using Content;
using Content.Cooking;
using Content.Household;
using Content.Railway;
using Framework.Custom.SeaportStation;

namespace Play;

public class LuggageScannerTests() : PropTest(FurnishRoom)
{
    private static ItemScanner Scanner => Part<ItemScanner>("Luggage scanner");

    private static Sprite Screen => Scanner.screenSpriteRenderer.Sprite!;

    private static float BeltX => Scanner.bagSocket.Transform.Parent!.LocalX;

    private static bool Rings => All<AudioSource>().Exists(source => source.IsPlaying && source.Clip == Sounds.Vehicle.Siren.Value);

    private static void FurnishRoom(Stage room)
    {
        room.AddLuggageScanner(683, 620);
        room.AddToy(Baskets.Crate, 200, 740).Named("Bag");
        room.AddToy(Icons.Cactus, Stuff.Plant, 900, 740, height: 50).OfKind(LuggageScanners.CactusKind);
        room.AddToy(Icons.Magnet, Stuff.Metal, 1050, 740, height: 46);
        room.AddToy(Icons.TeddyBear, Stuff.Plush, 1200, 740, height: 56);
        room.AddToy(Cookware.Pot, 60, 740);
        room.AddPerson(Cast.Pia, 400, 740);
        room.AddPerson(Cast.Kofi, 1300, 740);
    }

    [Theory]
    [InlineData("teddy-bear", "scanner-screen-approved", false)]
    [InlineData("cactus", "scanner-screen-cactus", true)]
    [InlineData("magnet", "scanner-screen-prohibited", true)]
    public void It_rings_for_what_may_not_travel_and_lets_the_rest_through(string packed, string shown, bool rings)
    {
        Carry(Toy(packed), Toy("Bag").GetComponentBelow<Socket>()!);
        Assert.True(Toy(packed).IsChildOf(Toy("Bag")));
        Carry(Toy("Bag"), Scanner.bagSocket);
        Press(Scanner.rightButton);
        Assert.Equal(0, BeltX, 2);
        Assert.False(Toy("Bag").IsEnabled);

        Press(Scanner.scanButton);
        Assert.Equal((shown, rings), (Screen.Name, Rings));
        Assert.Equal((rings, !rings), (Scanner.leftButton.IsEnabled, Scanner.rightButton.IsEnabled));
        Assert.Equal(rings, IsShown("Luggage scanner/scanner-button-right-on/scanner-button-right-off"));

        Press(rings ? Scanner.leftButton : Scanner.rightButton);
        Assert.Equal(rings ? -1.9f : 1.9f, BeltX, 2);
        Assert.False(Rings);
        Carry(Toy("Bag"), 200, 740);
        Assert.Equal(-1.9f, BeltX, 2);
        Assert.True(Toy(packed).IsChildOf(Toy("Bag")));
    }

    [Fact]
    public void Left_while_it_rings_or_the_belt_moves_it_is_silent_and_gives_the_bag_back()
    {
        Carry(Toy("magnet"), Toy("Bag").GetComponentBelow<Socket>()!);
        Carry(Toy("Bag"), Scanner.bagSocket);
        Tap(Scanner.rightButton); // the belt has just set out
        LeaveAndComeBack();
        Assert.Equal(0, BeltX, 2);

        Press(Scanner.scanButton);
        Assert.True(Rings);
        LeaveAndComeBack();
        Assert.False(Rings);

        Press(Scanner.leftButton);
        Carry(Toy("Bag"), 200, 740);
        Assert.False(Toy("Bag").IsChildOf(Scanner));
        Assert.True(Toy("magnet").IsChildOf(Toy("Bag")));
    }

    [Fact]
    public void Somebody_who_stands_on_its_belt_comes_out_at_the_other_end()
    {
        Carry(Toy("Kofi"), Scanner.bagSocket);
        Press(Scanner.rightButton);
        LeaveAndComeBack();
        Press(Scanner.scanButton);
        Assert.Equal("scanner-screen-approved", Screen.Name);
        Press(Scanner.rightButton);
        Assert.True(Toy("Kofi").IsChildOf(Scanner));
        Carry(Toy("Kofi"), 200, 700);
        Assert.False(Toy("Kofi").IsChildOf(Scanner));
    }

    [Fact]
    public void A_baby_whom_it_has_in_a_pot_can_be_called_away_and_carried_about()
    {
        Carry(Toy("Pot"), Scanner.bagSocket);
        Carry(Toy("Pia"), Toy("Pot").Transform.PositionXY + new Vector2(0, 0.4f));
        Press(Scanner.rightButton);
        Assert.True(Toy("Pia").IsChildOf(Toy("Pot")) && !Toy("Pia").IsEnabled);

        Enter(Cellar.Definition);
        CallPerson(Cast.Pia, Here.Place.Point(500, 500));
        Carry(Toy("Pia"), 300, 740);
    }

    private void Press(Clickable button)
    {
        Tap(button);
        WaitSeconds(1.2f);
    }
}
