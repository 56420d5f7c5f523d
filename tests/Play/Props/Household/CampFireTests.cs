using Content;
using Content.Household;
using Framework.Extensions;

namespace Play;

public class CampFireTests() : PropTest(FurnishRoom)
{
    private static readonly Vector2 _overTheFire = new(6, 1.9f); // with the tip of the stick in the flames

    private static FoodItem Marshmallow => Part<FoodItem>("Marshmallow");

    private static SpriteRenderer Tip => Marshmallow.Transform.GetChild(0).GetChild(0).GetRequiredComponent<SpriteRenderer>();

    private static string Look => Tip.Sprite!.Name;

    private static void FurnishRoom(Stage room)
    {
        room.AddStoneFire(700, 742);
        room.AddToy(CampFires.NewMarshmallow(pointsLeft: false), 300, 700);
        room.AddToy(Icons.TeddyBear, Stuff.Plush, 1000, 720, height: 70).Draggable.respawnInterval = 3;
        room.AddPerson(Cast.Zuri, 1200, 660);
    }

    [Theory]
    [InlineData(0.05f)] // it is still on its way in
    [InlineData(0.3f)]
    public void What_burns_grows_back_though_the_fire_was_put_out_meanwhile(float after)
    {
        Hold(Toy("teddy-bear"), Part<Transform>("Burning/Inside").PositionXY).Up();
        WaitSeconds(after);
        Press(Part<Clickable>("Stone fire")).Up();
        Assert.False(Toy("teddy-bear").GameObject.IsActiveInHierarchy);
        WaitUntil(() => Toy("teddy-bear").GameObject.IsActiveInHierarchy, maxSeconds: 6);
    }

    [Fact]
    public void A_marshmallow_turns_golden_and_then_black_and_is_eaten_as_it_is()
    {
        Finger hand = Hold(Marshmallow.GetRequiredComponent<Draggable>(), _overTheFire);
        WaitSeconds(2);
        Assert.Equal("marshmallow-white", Look);
        WaitSeconds(3);
        Assert.Equal("marshmallow-golden", Look);
        ParticleSystem[] steaming = [.. All<ParticleSystem>().Where(it => it.Name.Contains("steam", StringComparison.OrdinalIgnoreCase))];
        Assert.Equal(2, steaming.Length); // the fire's heat, and that it is done
        Assert.All(steaming, steam => Assert.InRange(Vector2.Distance(steam.Transform.PositionXY, Tip.Transform.PositionXY), 0, 0.5f));
        hand.Up();
        WaitSeconds(6);
        Assert.Equal("marshmallow-golden", Look);
        Hold(Marshmallow.GetRequiredComponent<Draggable>(), _overTheFire);
        WaitSeconds(5);
        Assert.Equal("marshmallow-burnt", Look);
    }

    [Fact]
    public void It_is_the_marshmallow_that_comes_to_the_mouth_and_not_the_stick()
    {
        Vector2 mouth = Person("Zuri").socketData.mouth!.Transform.PositionXY;
        Hold(Marshmallow.GetRequiredComponent<Draggable>(), mouth - new Vector2(0.9f, 0.5f));
        WaitSeconds(0.4f);

        AssertNear(mouth, Tip.Bounds.Center.XY(), within: 0.1f);
    }
}
