using Content;
using Content.Cooking;
using Content.Household;
using Content.Railway;
using Framework.Custom.SeaportStation;

namespace Play;

/// <summary>
/// A scanner for luggage. A child puts a bag on the belt at the left, and three buttons move the belt to the left, scan, and move it to the
/// right. If anything forbidden is in the bag, a siren rings, and the bag can only go back to the left.
/// </summary>
public class LuggageScannerTests() : PropTest(FurnishRoom)
{
    // Where the belt stops, in units from the middle of the scanner.
    private const float LEFT_X = -1.9f;
    private const float SCANNER_X = 0;
    private const float RIGHT_X = 1.9f;

    private static ItemScanner Scanner => Part<ItemScanner>("Luggage scanner");

    private static string ShownOnScreen => Scanner.screenSpriteRenderer.Sprite!.Name;

    private static float BeltX => Scanner.bagSocket.Transform.Parent!.LocalX;

    private static bool IsRinging => All<AudioSource>().Exists(source => source.IsPlaying && source.Clip == Sounds.Vehicle.Siren.Value);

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
    public void It_rings_for_what_may_not_travel_and_lets_the_rest_through(string packed, string shown, bool isForbidden)
    {
        Carry(Toy(packed), Toy("Bag").GetComponentBelow<Socket>()!);
        Assert.True(Toy(packed).IsChildOf(Toy("Bag")));
        Carry(Toy("Bag"), Scanner.bagSocket);
        TapAndWait(Scanner.rightButton);
        Assert.Equal(SCANNER_X, BeltX, 2);
        Assert.False(Toy("Bag").IsEnabled); // nobody can take the bag out of the scanner

        TapAndWait(Scanner.scanButton);
        Assert.Equal(shown, ShownOnScreen);
        Assert.Equal(isForbidden, IsRinging);

        // The only way out is to the left for a forbidden bag, and to the right for any other.
        Assert.Equal(isForbidden, Scanner.leftButton.IsEnabled);
        Assert.Equal(!isForbidden, Scanner.rightButton.IsEnabled);
        Assert.Equal(isForbidden, IsShown("Luggage scanner/scanner-button-right-on/scanner-button-right-off")); // covers the button

        TapAndWait(isForbidden ? Scanner.leftButton : Scanner.rightButton);
        Assert.Equal(isForbidden ? LEFT_X : RIGHT_X, BeltX, 2);
        Assert.False(IsRinging);

        // Once the bag is taken, the belt is at the left for the next one.
        Carry(Toy("Bag"), 200, 740);
        Assert.Equal(LEFT_X, BeltX, 2);
        Assert.True(Toy(packed).IsChildOf(Toy("Bag")));
    }

    [Fact]
    public void Left_while_it_rings_or_the_belt_moves_it_is_silent_and_gives_the_bag_back()
    {
        Carry(Toy("magnet"), Toy("Bag").GetComponentBelow<Socket>()!);
        Carry(Toy("Bag"), Scanner.bagSocket);
        Tap(Scanner.rightButton); // the belt has just set out
        LeaveAndComeBack();
        Assert.Equal(SCANNER_X, BeltX, 2);

        TapAndWait(Scanner.scanButton);
        Assert.True(IsRinging);
        LeaveAndComeBack();
        Assert.False(IsRinging);

        TapAndWait(Scanner.leftButton);
        Carry(Toy("Bag"), 200, 740);
        Assert.False(Toy("Bag").IsChildOf(Scanner));
        Assert.True(Toy("magnet").IsChildOf(Toy("Bag")));
    }

    [Fact]
    public void Somebody_who_stands_on_its_belt_comes_out_at_the_other_end()
    {
        Carry(Toy("Kofi"), Scanner.bagSocket);
        TapAndWait(Scanner.rightButton);
        LeaveAndComeBack();
        TapAndWait(Scanner.scanButton);
        Assert.Equal("scanner-screen-approved", ShownOnScreen);

        // At the right end, he still stands on the belt, until a finger takes him off.
        TapAndWait(Scanner.rightButton);
        Assert.True(Toy("Kofi").IsChildOf(Scanner));
        Carry(Toy("Kofi"), 200, 700);
        Assert.False(Toy("Kofi").IsChildOf(Scanner));
    }

    [Fact]
    public void A_baby_whom_it_has_in_a_pot_can_be_called_away_and_carried_about()
    {
        // Pia is the baby. In the scanner, no finger can take her.
        Carry(Toy("Pot"), Scanner.bagSocket);
        Carry(Toy("Pia"), Toy("Pot").Transform.PositionXY + new Vector2(0, 0.4f));
        TapAndWait(Scanner.rightButton);
        Assert.True(Toy("Pia").IsChildOf(Toy("Pot")));
        Assert.False(Toy("Pia").IsEnabled);

        Enter(Cellar.Definition);
        CallPerson(Cast.Pia, Here.Place.Point(500, 500));
        Carry(Toy("Pia"), 300, 740); // fails if no finger can take her
    }

    /// <summary>Taps a button, and waits until the belt has stopped or the bag is scanned.</summary>
    private void TapAndWait(Clickable button)
    {
        Tap(button);
        WaitSeconds(1.2f);
    }
}
