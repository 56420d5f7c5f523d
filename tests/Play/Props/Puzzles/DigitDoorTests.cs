using Content;
using Content.Puzzles;
using Framework.Custom;

namespace Play;

public class DigitDoorTests() : PropTest(FurnishRoom)
{
    private static DoorWithDigitsPin Door => Part<DoorWithDigitsPin>("Digit cask");

    private static string Sign => Door.digitPinText.Text;

    private static string Wheels => string.Join(' ', Door.digits.Select(digit => digit.digitText.Text));

    private static bool IsOpen => IsShown("Digit cask/Inside");

    private static void FurnishRoom(Stage room) =>
        room.AddDigitDoor(760, 620, signX: 400, signY: 60, inside => inside.AddToy(Icons.TeddyBear, Stuff.Plush, 0, height: 60));

    [Fact]
    public void Turned_to_the_figures_on_the_sign_it_opens_and_stays_open_after_a_restart()
    {
        Assert.Equal("0 0 0 0", Wheels);
        Assert.InRange(Door.currentDigitPin, 1000, 9999);
        TurnToCode();
        Assert.Equal((Sign, true), (Wheels, IsOpen));
        string code = Sign;

        Restart();
        Assert.Equal((code, code, true), (Sign, Wheels, IsOpen));
        Tap(Door.digits[0].clickbale);
        WaitSeconds(0.5f);
        Assert.False(IsOpen);

        Restart();
        Assert.Equal(("0 0 0 0", false), (Wheels, IsOpen));
        TurnToCode();
        Assert.True(IsOpen);
    }

    private void TurnToCode()
    {
        foreach ((int i, DoorWithDigitsPin.Digit digit) in Door.digits.Index())
        {
            while (digit.digitText.Text != Sign.Split(' ')[i]) Tap(digit.clickbale);
        }
    }
}
