using Content;
using Content.Puzzles;
using Framework.Custom;

namespace Play;

/// <summary>
/// A cask with a combination lock. A tap turns one of its four wheels to the next digit. The cask is open while the wheels show the code on
/// a sign. Each visit that begins with a shut cask brings a new code, and all wheels are at 0.
/// </summary>
public class DigitDoorTests() : PropTest(FurnishRoom)
{
    private const string ALL_WHEELS_AT_0 = "0 0 0 0";

    private static DoorWithDigitsPin Lock => Part<DoorWithDigitsPin>("Digit cask");

    private static string CodeOnSign => Lock.digitPinText.Text;

    private static string CodeOnWheels => string.Join(' ', Lock.digits.Select(wheel => wheel.digitText.Text));

    private static bool IsOpen => IsShown("Digit cask/Inside");

    private static void FurnishRoom(Stage room) =>
        room.AddDigitDoor(760, 620, signX: 400, signY: 60, inside => inside.AddToy(Icons.TeddyBear, Stuff.Plush, 0, height: 60));

    [Fact]
    public void Turned_to_the_figures_on_the_sign_it_opens_and_stays_open_after_a_restart()
    {
        Assert.Equal(ALL_WHEELS_AT_0, CodeOnWheels);
        Assert.InRange(Lock.currentDigitPin, 1000, 9999);
        TurnToCode();
        Assert.Equal(CodeOnSign, CodeOnWheels);
        Assert.True(IsOpen);

        string code = CodeOnSign;
        Restart();
        Assert.Equal(code, CodeOnSign);
        Assert.Equal(code, CodeOnWheels);
        Assert.True(IsOpen);

        // Any turn of a wheel shuts the cask.
        Tap(Lock.digits[0].clickbale);
        WaitSeconds(0.5f);
        Assert.False(IsOpen);

        Restart();
        Assert.Equal(ALL_WHEELS_AT_0, CodeOnWheels);
        Assert.False(IsOpen);
        TurnToCode();
        Assert.True(IsOpen);
    }

    private void TurnToCode()
    {
        string[] code = CodeOnSign.Split(' ');
        foreach ((int i, DoorWithDigitsPin.Digit wheel) in Lock.digits.Index())
        {
            while (wheel.digitText.Text != code[i]) Tap(wheel.clickbale);
        }
    }
}
