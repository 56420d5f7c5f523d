using Content;
using Content.Household;

namespace Play;

/// <summary>Tests fires in the open. They burn what is let go over them, and roast a marshmallow that is held there on its stick.</summary>
public class CampFireTests() : PropTest(FurnishRoom)
{
    private const float SECONDS_TO_GROW_BACK = 3;

    private static readonly Vector2 _overTheFire = new(6, 1.9f); // the stick's position with which its tip is in the flames
    private static readonly Vector2 _tipFromStick = new(0.9f, 0.5f);

    private static Draggable Stick => Toy("Marshmallow");

    /// <summary>The marshmallow at the tip of the stick. It is the first part of the stick's picture.</summary>
    private static SpriteRenderer Tip => PictureOf("Marshmallow").GetChild(0).GetRequiredComponent<SpriteRenderer>();

    private static string LookOfMarshmallow => Tip.Sprite!.Name;

    private static void FurnishRoom(Stage room)
    {
        room.AddStoneFire(700, 742);
        room.AddToy(CampFires.NewMarshmallow(pointsLeft: false), 300, 700);
        room.AddToy(Icons.TeddyBear, Stuff.Plush, 1000, 720, height: 70).Draggable.respawnInterval = SECONDS_TO_GROW_BACK;
        room.AddPerson(Cast.Zuri, 1200, 660);
    }

    [Theory]
    [InlineData(0.05f)] // the teddy bear is still falling into the flames
    [InlineData(0.3f)]
    public void What_burns_grows_back_though_the_fire_was_put_out_meanwhile(float secondsUntilPutOut)
    {
        Hold(Toy("teddy-bear"), Part<Transform>("Burning/Inside").PositionXY).Up();
        WaitSeconds(secondsUntilPutOut);
        Press(Part<Clickable>("Stone fire")).Up();
        Assert.False(Toy("teddy-bear").GameObject.IsActiveInHierarchy);
        WaitUntil(() => Toy("teddy-bear").GameObject.IsActiveInHierarchy, maxSeconds: SECONDS_TO_GROW_BACK + 3);
    }

    [Fact]
    public void A_marshmallow_turns_golden_and_then_black_and_is_eaten_as_it_is()
    {
        // It is golden after four seconds over the fire.
        Finger finger = Hold(Stick, _overTheFire);
        WaitSeconds(2);
        Assert.Equal("marshmallow-white", LookOfMarshmallow);
        WaitSeconds(3);
        Assert.Equal("marshmallow-golden", LookOfMarshmallow);
        AssertTipSteams();

        // Away from the fire it stays golden. After four more seconds over the fire, it is burnt.
        finger.Up();
        WaitSeconds(6);
        Assert.Equal("marshmallow-golden", LookOfMarshmallow);
        Hold(Stick, _overTheFire);
        WaitSeconds(5);
        Assert.Equal("marshmallow-burnt", LookOfMarshmallow);
    }

    [Fact]
    public void It_is_the_marshmallow_that_comes_to_the_mouth_and_not_the_stick()
    {
        Vector2 mouth = Person("Zuri").socketData.mouth!.Transform.PositionXY;
        Hold(Stick, mouth - _tipFromStick);
        WaitSeconds(0.4f);

        AssertNear(mouth, Tip.Bounds.Center.XY(), within: 0.1f);
    }

    /// <summary>Asserts that steam rises from the marshmallow twice: because it is over the fire, and because it is done.</summary>
    private static void AssertTipSteams()
    {
        ParticleSystem[] steam = [.. All<ParticleSystem>().Where(puff => puff.Name.Contains("steam", StringComparison.OrdinalIgnoreCase))];
        Assert.Equal(2, steam.Length);
        Assert.All(steam, puff => Assert.InRange(Vector2.Distance(puff.Transform.PositionXY, Tip.Transform.PositionXY), 0, 0.5f));
    }
}
