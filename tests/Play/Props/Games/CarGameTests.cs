using Content;
using Content.Games;
using Framework.Custom;

namespace Play;

public class CarGameTests() : PropTest(FurnishRoom)
{
    private static ArcadeCarGame Cabinet => Part<ArcadeCarGame>("Car game");

    private static Transform Racer => Part<Transform>("Car game/Race/Racer");

    private static void FurnishRoom(Stage room)
    {
        room.AddCarGame(683, 610);
        room.AddPerson(Cast.Ollie, 300, 730);
    }

    [Fact]
    public void Three_crashes_end_the_race_and_the_dark_screen_begins_another()
    {
        Carry(Toy("Ollie"), Part<Socket>("Racing seat/Seat"));
        Assert.True(Cabinet.isOn);
        Assert.Equal(1, CountPlaying(Sounds.ArcadeGame.Race));

        for (int crash = 1; crash <= 3; crash++)
        {
            CarBot other = Array.Find(Cabinet.automatedCarArray, car => !car.IsUsed)!;
            other.Transform.LocalPosition = Racer.LocalPosition;
            Tick(3);
            Assert.Equal(crash % 3, Cabinet.CrashesNumber);
            other.Transform.LocalY += 3;
            WaitSeconds(0.5f);
            other.ResetCar();
        }
        Assert.False(Cabinet.isOn || Cabinet.screen.IsActiveSelf);
        Assert.Equal(0, CountPlaying(Sounds.ArcadeGame.Race));

        Tap("Car game/Dark screen");
        Assert.True(Cabinet.isOn);
        Assert.True(Racer.GetComponentBelow<SpriteRenderer>()!.IsEnabled);
    }

    [Fact]
    public void The_arrows_steer_as_far_as_the_edge_and_the_car_hardly_tilts()
    {
        Tap("Car game/car-game-right");
        Assert.True(Cabinet.isOn);
        float start = Racer.LocalX;
        Tap("Car game/car-game-right");
        Assert.InRange(Racer.LocalX - start, 0.15f, 0.5f);

        Finger finger = Press(Part<Clickable>("Car game/car-game-left"));
        for (int frame = 0; frame < 60; frame++)
        {
            Tick();
            Assert.InRange(TiltOf(Racer), -5.1f, 5.1f);
        }
        finger.Up();
        WaitSeconds(1);
        Assert.InRange(Racer.LocalX, 0.3f, 0.6f);
        Assert.Equal(0, TiltOf(Racer), 0.01f);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Left_in_mid_race_it_begins_anew_and_a_cabinet_at_rest_comes_back_silently(bool isRacing)
    {
        if (isRacing) Carry(Toy("Ollie"), Part<Socket>("Racing seat/Seat"));
        WaitSeconds(3);
        LeaveAndComeBack();
        Assert.Equal(isRacing, Cabinet.isOn);
        Assert.Equal(0, CountPlaying(Sounds.ArcadeGame.RaceEnds));
        Assert.Equal(isRacing ? 1 : 0, CountPlaying(Sounds.ArcadeGame.Race));
    }
}
