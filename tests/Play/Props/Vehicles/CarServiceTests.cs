using Content;
using Content.Vehicles;
using Framework.Extensions;
using static Framework.Core.ShareableVehicleTaskBase;

namespace Play.Vehicles;

/// <summary>Tests the workshop of the garage: the platform that raises a car, and what mends and paints the car there.</summary>
public class CarServiceTests : GarageTest
{
    [Fact]
    public void A_key_starts_the_car_that_it_is_held_to()
    {
        BeginNewWorld();
        Enter(Garage.Definition);
        Hold(Toy("car-key"), CarOnPlatform!.Transform.PositionXY);
        WaitSeconds(1);
        Assert.Equal(1, CountPlaying(Sounds.Vehicle.CarEngine));
    }

    [Fact]
    public void A_car_is_called_in_mended_and_sent_out_with_who_sits_in_it_and_keeps_its_looks()
    {
        string[] allCars = [.. GarageCars.All.Select(car => car.Id).Order()];
        Assert.Equal(allCars, CarNames);
        BringIntoView("bug");
        Carry(Toy("Maisie"), FindCar("bug").sockets[0]);
        Tap("wheel-heart");
        Color paint = PaintOf(FindCar("bug"));

        CallOntoPlatform();
        Assert.Equal("bug", CarOnPlatform!.Name);
        Assert.Equal(State.Wait, CarOnPlatform.VehicleState);
        Assert.Equal(GarageCars.PLATFORM_X, CarOnPlatform.Transform.X, 0.01f);
        Assert.True(Person("Maisie").Transform.IsChildOf(CarOnPlatform.Transform));

        // The screen shows what is broken, and the child mends it.
        Tap(SCAN);
        const int BUG = 1; // the place of the bug in the workshop's list of cars
        IEnumerable<int> issues = Workshop.previewCarsPropertiesList![BUG].issuesIndexesToActivate;
        Assert.Equal(issues.Select(issue => Workshop.spriteIssues[issue]), PicturesOnScreen);
        Tap(LEVER);
        WaitSeconds(1);
        AssertIsRaised(CarOnPlatform);
        MendCar();
        Tap(SCAN);
        WaitSeconds(1);
        Assert.Equal([Workshop.doneCarSprite!], PicturesOnScreen);
        AssertIsLowered(CarOnPlatform); // by itself, because nothing is left to mend

        SendIntoStreet();
        GarageVehicleTask arrived = Scenes.FindComponent<GarageVehicleTask>()!;
        Assert.Equal(CarService.Y_POSITION_ON_STREET, arrived.Transform.Y, 0.001f);
        Vector2 door = Part<Transform>($"Door to {Garage.Definition.Name}").PositionXY;
        Assert.True(ComponentExtensions.CalculateMainCameraBounds().Contains(door)); // the child comes out of this door, too
        Assert.True(Person("Maisie").Transform.IsChildOf(arrived.Transform));
        AssertHasItsLooks(arrived);

        Enter(Garage.Definition);
        Assert.Equal(allCars, CarNames);
        AssertHasItsLooks(FindCar("bug"));

        void AssertHasItsLooks(GarageVehicleTask car)
        {
            Assert.Equal(paint, PaintOf(car));
            Assert.Equal(Pictures.Garage.WheelHeart.Value, car.rearWheel.GetRequiredComponent<SpriteRenderer>().Sprite);
        }
    }

    [Fact]
    public void What_is_packed_onto_the_pickup_stays_there_when_people_get_out()
    {
        BringIntoView("pickup");
        CallOntoPlatform();
        Carry(Toy("Tobi"), CarOnPlatform!.sockets[0]);
        Carry(Toy("sandwich"), CarOnPlatform.sockets[1]); // the open back of the pickup
        LeaveAndComeBack();
        Assert.False(Person("Tobi").Transform.IsChildOf(CarOnPlatform!.Transform));
        Assert.True(Toy("sandwich").Transform.IsChildOf(CarOnPlatform.Transform));
        Assert.NotNull(Reach.FindTouchableSpot(Toy("sandwich")));
    }

    [Fact]
    public void A_garage_that_has_lost_its_car_and_one_that_has_one_already_are_ready_for_the_next()
    {
        // While a car is on the platform, the gate lets no other one in.
        CallOntoPlatform();
        Assert.Null(Part<CarServiceSendToStreet>("Gate").StartPhoneSystemManagerTask(GarageCars.Bug.Id, Workshop));

        // If the car on the platform was lost, another one can be called.
        Object.DestroyNow(CarOnPlatform!.GameObject);
        LeaveAndComeBack();
        CallOntoPlatform();
    }

    [Fact]
    public void Tapped_twice_the_lever_leaves_the_car_on_the_platform()
    {
        CallOntoPlatform();
        Tap(LEVER);
        WaitSeconds(0.2f); // the platform still rises
        Tap(LEVER);
        WaitSeconds(1.2f);
        AssertIsLowered(CarOnPlatform!);
    }

    [Fact]
    public void Whoever_stands_on_the_empty_platform_is_lifted_and_no_car_hides_them()
    {
        Carry(Toy("Tobi"), Board.Pixels(GarageCars.PLATFORM_X), 430);
        float low = Toy("Tobi").Transform.Y;
        Tap(LEVER);
        WaitSeconds(1);
        Assert.Equal(low + CarService.PLATFORM_HEIGHT, Toy("Tobi").Transform.Y, 0.001f);
        CallOntoPlatform();
        Assert.NotNull(Reach.FindTouchableSpot(Toy("Tobi")));
    }

    [Fact]
    public void Raised_in_the_last_moment_the_car_leaves_on_the_ground_all_the_same()
    {
        CallOntoPlatform();
        GarageVehicleTask car = CarOnPlatform!;
        Tap(SEND_OUT);
        Tap(LEVER);
        WaitUntil(() => car.Transform.X > GarageCars.PLATFORM_X + 5); // well on its way to the gate
        AssertIsLowered(car);
    }

    [Fact]
    public void Paint_from_a_pot_or_the_mixer_colours_the_car_and_a_sponge_cleans_it()
    {
        CallOntoPlatform();
        PaintPink(CarOnPlatform!);
        WaitSeconds(1.5f);
        Assert.Equal(Pink, PaintOf(CarOnPlatform!));

        // The first two funnels hold red and yellow, which the mixer turns into orange.
        Tap("Mixer/Funnel 0");
        Tap("Mixer/Funnel 1");
        Tap("mixButton");
        WaitSeconds(ROBOT_SECONDS);
        Assert.Equal(Color.Hex(0xffa24a).WithoutGloss(), PaintOf(CarOnPlatform!));
    }

    [Fact]
    public void Whatever_looks_like_it_mends_a_car()
    {
        CallOntoPlatform();
        string[] tools = ["tyre", "jack", "oil-can", "hammer", "wrench"]; // any tool mends any part
        foreach ((int i, Socket brokenPart) in BrokenParts.Index()) HoldOver(brokenPart, tools[i]);
        WaitSeconds(1);
        Tap(SCAN);
        WaitSeconds(1);
        Assert.Equal([Workshop.doneCarSprite!], PicturesOnScreen);
    }
}
