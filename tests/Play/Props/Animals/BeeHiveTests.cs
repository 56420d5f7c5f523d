using Content;
using Content.Animals;
using Content.Beauty;

namespace Play;

public class BeeHiveTests() : PropTest(FurnishRoom)
{
    private const string HIVE = "Bee hive/Bees";

    private static Transform Swarm => Part<Transform>("Swarm");

    private static bool CanBeTapped => Part<Clickable>(HIVE).clickableCollider.IsEnabled;

    private static void FurnishRoom(Stage room)
    {
        room.AddBeeHive(683, 620);
        room.AddPerson(Cast.Bo, 300, 720);
        room.AddPerson(Cast.Pia, 1250, 720);
        room.AddToy(Icons.Soap, Stuff.Plastic, 900, 720, height: 36).WashesFace();
    }

    [Fact]
    public void Its_bees_redden_the_nearest_nose_and_fly_home()
    {
        Vector2 home = Swarm.PositionXY;
        Tap(HIVE);
        WaitUntil(() => Person("Bo").Head!.GetUnlitColor() == BeeHives.Stung);
        Assert.Equal(Person("Pia").skinColor, Person("Pia").Head!.GetUnlitColor());

        WaitUntil(() => Vector2.Distance(home, Swarm.PositionXY) < 0.01f);
        WaitSeconds(0.1f);
        Assert.True(CanBeTapped);
    }

    [Fact]
    public void Soap_takes_the_sting_off()
    {
        Tap(HIVE);
        WaitUntil(() => Person("Bo").Head!.GetUnlitColor() == BeeHives.Stung);
        Hold(Toy("soap"), Person("Bo").socketData.mouth!.Transform.PositionXY).Rest(frames: 30).Up();
        Assert.Equal(Person("Bo").skinColor, Person("Bo").Head!.GetUnlitColor());
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_is_carried_or_called_off_in_time_is_not_stung(bool isCalledAway)
    {
        Tap(HIVE);
        WaitSeconds(1);
        if (isCalledAway) CallPerson(Cast.Bo, Here.Place.Point(100, 720));
        else Carry(Toy("Bo"), 100, 720);
        WaitSeconds(8);
        Assert.Equal(Person("Bo").skinColor, Person("Bo").Head!.GetUnlitColor());
        Assert.True(CanBeTapped);
    }

    [Fact]
    public void Left_while_they_are_out_it_can_be_tapped_again()
    {
        Vector2 home = Swarm.PositionXY;
        Tap(HIVE);
        WaitSeconds(1);
        LeaveAndComeBack();

        Assert.Equal(home, Swarm.PositionXY);
        Assert.True(CanBeTapped);
    }

    [Fact]
    public void The_sting_shows_on_every_skin()
    {
        foreach (Color skin in Cast.All.Select(who => who.Skin))
            Assert.True(skin.R != BeeHives.Stung.R && skin.G != BeeHives.Stung.G && skin.B != BeeHives.Stung.B);
    }
}
