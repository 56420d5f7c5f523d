using Content;
using Content.Puzzles;
using Framework.Actions;
using Framework.Custom;

namespace Play;

/// <summary>
/// A sun that shines on the first of two mirrors. A finger turns the mirrors, so that the first throws the light at the second, and that
/// one at a gem. While light falls on the gem, a curtain is open, and a child can reach the treasure behind it.
/// </summary>
public class SunMirrorTests() : PropTest(FurnishRoom)
{
    private const float HANDLE_DISTANCE = 0.6f; // units from the middle of a mirror to the finger that turns it

    /// <summary>Both mirrors, the first on the left.</summary>
    private static CorvelleSecondSunPlay[] Mirrors =>
        [.. All<CorvelleSecondSunPlay>().Where(mirror => !mirror.isEndPoint).OrderBy(mirror => mirror.Transform.X)];

    private static CorvelleSecondSunPlay Gem => All<CorvelleSecondSunPlay>().Single(mirror => mirror.isEndPoint);

    /// <summary>Where the gem is seen: on top of the shrine. Its component belongs to the foot of the shrine.</summary>
    private static Vector2 GemPosition => Gem.Transform.PositionXY + new Vector2(0, 3.5f);

    /// <summary>Whether the curtain shows any other picture than the first, in which it is shut.</summary>
    private static bool IsOpen => Part<ActionGameObjectAnimator>("Curtain").currentIndex > 0;

    private static void FurnishRoom(Stage room) => room.AddSunMirrors(400, 604).AddToy(Icons.Drum, Stuff.Wood, height: 60);

    [Fact]
    public void Led_from_mirror_to_mirror_the_light_opens_the_curtain_until_one_is_turned_away()
    {
        AssertLit(first: true, second: false);
        Turn(Mirrors[1], GemPosition).Up(); // no light falls on this mirror yet
        Assert.False(Gem.particleIsBeingPlayed);

        // The curtain opens while the finger still holds the first mirror.
        Finger finger = Turn(Mirrors[0], Mirrors[1].Transform.PositionXY);
        Assert.True(Gem.particleIsBeingPlayed);
        WaitSeconds(2);
        Assert.True(IsOpen);
        finger.Up();

        // After a new visit, the light still shines, and the treasure can be taken.
        LeaveAndComeBack();
        Assert.All(Mirrors, mirror => Assert.True(IsShown($"{mirror.Name}/Ray")));
        Carry(Toy("drum"), new Vector2(11.5f, 0.5f));

        // Turned straight up, the first mirror misses the second.
        Turn(Mirrors[0], Mirrors[0].Transform.PositionXY + new Vector2(0, 1)).Up();
        AssertLit(first: true, second: false);
        WaitSeconds(2);
        Assert.False(IsOpen);
        Assert.False(IsShown("Treasure")); // all that is behind the curtain
    }

    [Fact]
    public void The_curtain_shuts_once_the_light_stays_away()
    {
        Turn(Mirrors[1], GemPosition).Up();
        Finger finger = Turn(Mirrors[0], Mirrors[1].Transform.PositionXY);
        Vector2 towardsSecondMirror = finger.WorldPoint;
        Vector2 straightUp = Mirrors[0].Transform.PositionXY + new Vector2(0, HANDLE_DISTANCE);
        WaitSeconds(2);

        // A short moment without light doesn't shut the curtain.
        finger.MoveTo(straightUp).Rest().MoveTo(towardsSecondMirror);
        WaitSeconds(2);
        Assert.True(IsOpen);

        finger.MoveTo(straightUp);
        WaitSeconds(2);
        Assert.False(IsOpen);
    }

    [Fact]
    public void Left_while_the_gem_spins_it_has_spun()
    {
        Turn(Mirrors[0], Mirrors[1].Transform.PositionXY).Up();
        Turn(Mirrors[1], GemPosition).Up();
        LeaveAndComeBack();
        WaitSeconds(1);
        Assert.True(IsOpen); // the curtain opens after the spin of the gem
    }

    private static void AssertLit(bool first, bool second) =>
        Assert.Equal([first, second], Mirrors.Select(mirror => mirror.particleIsBeingPlayed));

    /// <summary>Turns a mirror towards a point, and keeps hold of it.</summary>
    private Finger Turn(CorvelleSecondSunPlay mirror, Vector2 to)
    {
        Vector2 middle = mirror.Transform.PositionXY;
        Vector2 direction = (to - middle).Normalized();
        return Press(mirror.GetComponent<Clickable>()!).MoveTo(middle + direction * HANDLE_DISTANCE).Rest(3);
    }
}
