using Content;
using Framework.Extensions;

namespace Play;

public class GardenTests() : PlaceTest(Garden.Definition)
{
    [Fact]
    public void A_marshmallow_browns_only_over_the_flame()
    {
        FoodItem marshmallow = Part<FoodItem>("marshmallow-stick");
        Vector2 flame = Part<Transform>("Camp fire/Flame").PositionXY;
        Finger finger = Hold(Toy("marshmallow-stick"), flame);
        WaitSeconds(2);
        finger.MoveTo(flame + new Vector2(2.5f, 0.5f));
        WaitSeconds(6);
        Assert.False(marshmallow.isCooked);

        finger.MoveTo(flame);
        WaitSeconds(4.5f);
        Assert.True(marshmallow.isCooked);
        Assert.False(marshmallow.isBurned);
    }

    [Fact]
    public void The_fire_burns_a_basket_and_what_is_in_it_and_all_of_it_comes_back()
    {
        Draggable[] picnic = [Toy("Picnic basket"), Toy("baguette-bread"), Toy("banana")];
        Carry(picnic[0], Part<Socket>("Camp fire/Inside"));
        WaitSeconds(2);
        Assert.All(picnic, thing => Assert.False(thing.GameObject.IsActiveInHierarchy));

        WaitUntil(() => picnic.All(thing => thing.GameObject.IsActiveInHierarchy), maxSeconds: 70);
    }

    [Fact]
    public void What_is_eaten_on_a_trip_comes_back_in_its_basket_or_at_home()
    {
        const string BREAD = "Picnic basket/baguette-bread";
        Carry(Toy("Picnic basket"), Street.Definition);
        Draggable bread = Toy(BREAD);
        bread.DestroyMe(); // as the last bite, a bin and a fire do
        WaitSeconds(bread.respawnInterval + 1);
        Assert.True(IsShown(BREAD));

        Carry(bread, LivingRoom.Definition);
        Toy("baguette-bread").DestroyMe();
        for (int visit = 0; visit < 2; visit++)
        {
            Enter(Garden.Definition);
            bread = Toy("baguette-bread");
            WaitSeconds(bread.respawnInterval + 1);
            Assert.True(bread.IsChildOf(Part<Transform>("Lost property")));
            Assert.NotNull(Reach.FindTouchableSpot(bread));
            bread.DestroyMe();
        }
    }

    [Theory]
    [InlineData("Amir", "Paddling pool/Rim/Seat")]
    [InlineData("Amir", "Sandpit/Seat")]
    [InlineData("Lotte", "Sandpit/Seat")]
    [InlineData("teddy-bear", "Sandpit/Seat")]
    public void All_may_sit_in_the_paddling_pool_and_the_sandpit(string name, string seat)
    {
        Carry(Toy(name), Part<Socket>(seat));

        Assert.True(Part<Socket>(seat).IsHoldingMe(Toy(name).GameObject));
    }

    [Fact]
    public void The_hose_sprays_towards_the_pots()
    {
        Vector2 pots = Board.Point(4290, 580);
        SeedPlant plant = Part<SeedPlant>("Flower pot/Earth");
        Carry(Toy("seed-tomato"), Part<Socket>("Flower pot/Earth"));
        plant.CancelInvokes(); // otherwise the plant would grow by itself every two seconds

        Press(Part<Clickable>("Hose/Nozzle")).MoveTo(pots, frames: 25).Rest(frames: 10).Up();

        Assert.Equal(1, plant.animator.currentIndex);
    }

    [Fact]
    public void A_fire_that_was_put_out_burns_nothing_and_stays_out()
    {
        Tap("Camp fire");
        Restart();
        Carry(Toy("wood"), Part<Socket>("Camp fire/Inside"));
        WaitSeconds(2);

        Assert.False(IsShown("Camp fire/Burning"));
        Assert.True(IsShown("wood"));
    }
}
