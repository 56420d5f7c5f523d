using Content;
using Content.Puzzles;
using Framework.Actions;
using Framework.Custom;

namespace Play;

public class SunMirrorTests() : PropTest(FurnishRoom)
{
    private static CorvelleSecondSunPlay[] Mirrors =>
        [.. All<CorvelleSecondSunPlay>().Where(mirror => !mirror.isEndPoint).OrderBy(mirror => mirror.Transform.X)];

    private static CorvelleSecondSunPlay Gem => All<CorvelleSecondSunPlay>().Single(mirror => mirror.isEndPoint);

    private static bool IsOpen => Part<ActionGameObjectAnimator>("Curtain").currentIndex > 0;

    private static void FurnishRoom(Stage room) => room.AddSunMirrors(400, 604).AddToy(Icons.Drum, Stuff.Wood, height: 60);

    [Fact]
    public void Led_from_mirror_to_mirror_the_light_opens_the_curtain_until_one_is_turned_away()
    {
        Assert.Equal([true, false], Mirrors.Select(mirror => mirror.particleIsBeingPlayed));
        Turn(Mirrors[1], Gem.Transform.PositionXY + new Vector2(0, 3.5f)).Up(); // no light falls on it yet
        Assert.False(Gem.particleIsBeingPlayed);

        Finger finger = Turn(Mirrors[0], Mirrors[1].Transform.PositionXY);
        Assert.True(Gem.particleIsBeingPlayed);
        WaitSeconds(2);
        Assert.True(IsOpen); // held on, it does not begin anew
        finger.Up();

        LeaveAndComeBack();
        Assert.All(Mirrors, mirror => Assert.True(IsShown($"{mirror.Name}/Ray")));
        Carry(Toy("drum"), new Vector2(11.5f, 0.5f));

        Turn(Mirrors[0], Mirrors[0].Transform.PositionXY + new Vector2(0, 1)).Up();
        Assert.Equal([true, false], Mirrors.Select(mirror => mirror.particleIsBeingPlayed));
        WaitSeconds(2);
        Assert.False(IsOpen);
        Assert.False(IsShown("Treasure"));
    }

    [Fact]
    public void The_curtain_shuts_once_the_light_stays_away()
    {
        Turn(Mirrors[1], Gem.Transform.PositionXY + new Vector2(0, 3.5f)).Up();
        Finger finger = Turn(Mirrors[0], Mirrors[1].Transform.PositionXY);
        Vector2 lit = finger.WorldPoint;
        Vector2 dark = Mirrors[0].Transform.PositionXY + new Vector2(0, 0.6f);
        WaitSeconds(2);
        finger.MoveTo(dark).Rest().MoveTo(lit);
        WaitSeconds(2);
        Assert.True(IsOpen);

        finger.MoveTo(dark);
        WaitSeconds(2);
        Assert.False(IsOpen);
    }

    [Fact]
    public void Left_while_the_gem_spins_it_has_spun()
    {
        Turn(Mirrors[0], Mirrors[1].Transform.PositionXY).Up();
        Turn(Mirrors[1], Gem.Transform.PositionXY + new Vector2(0, 3.5f)).Up();
        LeaveAndComeBack();
        WaitSeconds(1);
        Assert.True(IsOpen);
    }

    private Finger Turn(CorvelleSecondSunPlay mirror, Vector2 to)
    {
        Vector2 middle = mirror.Transform.PositionXY;
        return Press(mirror.GetComponent<Clickable>()!).MoveTo(middle + (to - middle).Normalized() * 0.6f).Rest(3);
    }
}
