using Content;
using Content.Vehicles;
using Framework.Extensions;
using static Framework.Core.ShareableVehicleTaskBase;

namespace Play.Vehicles;

/// <summary>Tests the row of cars in the yard of the garage: which one is in view, and which one is called into the workshop.</summary>
public class GarageYardTests : GarageTest
{
    [Fact]
    public void At_the_first_visit_a_car_is_on_the_lift_and_another_in_view()
    {
        BeginNewWorld();
        Enter(Garage.Definition);
        Assert.Equal("bug", CarOnPlatform!.Name);
        Assert.Equal(State.Wait, CarOnPlatform.VehicleState);
        AssertIsRaised(CarOnPlatform);
        Assert.NotNull(Reach.FindTouchableSpot(Part<Clickable>(SEND_OUT)));

        // The arrow leads through the three cars in the yard and back to the first one, but never to the empty place of the bug.
        List<string> seen = [CarInView];
        for (int tap = 0; tap < 3; tap++)
        {
            Tap("arrow-left");
            WaitSeconds(1.5f);
            seen.Add(CarInView);
        }
        Assert.Equal(3, seen.Distinct().Count());
        Assert.Equal(seen[0], seen[3]);

        // The bug gets other wheels, and keeps them.
        Tap("wheel-heart");
        Restart();
        Assert.Equal(Pictures.Garage.WheelHeart.Value, CarOnPlatform!.rearWheel.GetRequiredComponent<SpriteRenderer>().Sprite);
        const int HEART = 3; // the index of the wheels with hearts; all other cars have their first wheels, with index 0
        Assert.Equal([0, HEART, 0, 0], Workshop.previewCarsPropertiesList!.Select(car => car.wheelDecorationSpriteIndex));

        SendIntoStreet();
        Enter(Garage.Definition);
        Assert.Null(CarOnPlatform);
        Assert.Equal(4, CarNames.Length);
    }

    [Theory]
    [InlineData("arrow-left", -1)]
    [InlineData("arrow-right", 1)]
    public void The_row_drives_where_the_arrow_points_and_looks_there(string arrow, int direction)
    {
        GarageVehicleTask leaving = FindCar(CarInView);
        float x = leaving.Transform.X;
        Press(Part<Clickable>(arrow)).Up();
        WaitSeconds(0.3f);
        Assert.Equal(direction, Math.Sign(leaving.Transform.X - x));

        WaitSeconds(1);
        GarageVehicleTask arrived = FindCar(CarInView);
        Assert.Equal(direction, arrived.Transform.LocalScale.X); // -1 mirrors a car, which then faces left
    }

    [Theory, InlineData("Body"), InlineData("racer-door-closed"), InlineData("wheel-plain")]
    public void A_tap_on_the_car_in_the_window_calls_it_in_but_a_finger_that_slides_the_room_does_not(string part)
    {
        BringIntoView("racer", arrow: "arrow-right");
        Finger finger = Press(Part<Clickable>("racer/Body"));
        finger.MoveTo(finger.WorldPoint - new Vector2(3, 0), frames: 6).Up();
        WaitSeconds(1);
        Assert.False(Workshop.carWasCalled);

        Tap(FindCar("racer").GetComponentsBelow<Clickable>().Find(clickable => clickable.Name == part)!);
        WaitSeconds(0.3f);
        Assert.True(Workshop.carWasCalled);
        Assert.Equal("racer-door-closed", SpriteOf("racer-door-closed")); // a tap on the door has not opened it
        WaitUntil(() => CarOnPlatform is { VehicleState: State.Wait });
        Assert.Equal("racer", CarOnPlatform!.Name);
    }

    [Fact]
    public void Painted_in_the_yard_a_car_keeps_its_colour()
    {
        string car = CarInView;
        PaintPink(FindCar(car));
        LeaveAndComeBack();
        Assert.Equal(Pink, PaintOf(FindCar(car)));
    }

    [Fact]
    public void While_one_is_on_the_lift_another_is_looked_for_and_called_in_its_place()
    {
        string[] allCars = CarNames;
        CallOntoPlatform();
        GarageVehicleTask first = CarOnPlatform!;
        Tap(LEVER);
        WaitSeconds(1);
        Carry(Toy("Tobi"), first.sockets[0]);

        CallOntoPlatform(); // the next car has come to the window by itself
        Assert.Equal("bug", CarOnPlatform!.Name);
        Assert.Equal($"Place of {first.Name}", first.Transform.Parent?.Name); // the first car is back in the yard
        Assert.NotNull(Reach.FindTouchableSpot(Toy("Tobi")));

        LeaveAndComeBack();
        Assert.Equal(allCars, CarNames);
        SendIntoStreet();
        Enter(Garage.Definition);
        Assert.Equal(allCars, CarNames);
    }

    [Theory]
    [InlineData(0.4f)] // the car drives off in the yard
    [InlineData(1.4f)] // the car drives into the workshop
    [InlineData(4)] // the car stands on the platform
    public void Left_at_any_moment_the_garage_has_all_its_cars_and_works(float secondsAfterCall)
    {
        string[] allCars = CarNames;
        Tap(HAND_SCANNER);
        WaitSeconds(secondsAfterCall);
        LeaveAndComeBack();
        WaitUntil(() => CarOnPlatform is { VehicleState: State.Wait });
        Assert.Equal(allCars, CarNames);

        // The child leaves while the robot polishes the car.
        MendCar();
        Tap(POLISH);
        LeaveAndComeBack();
        Assert.All(Workshop.maincontrolButtons, button => Assert.True(button.IsEnabled));
        Tap(SCAN);
        Assert.Equal([Workshop.doneCarSprite!], PicturesOnScreen);

        // The child leaves while the car is on its way out.
        Tap(SEND_OUT);
        WaitSeconds(1.1f);
        LeaveAndComeBack();
        Assert.Equal(allCars, CarNames);
        SendIntoStreet();
        Enter(Garage.Definition);
        Assert.Equal(allCars, CarNames);
        CallOntoPlatform();
    }

    [Fact]
    public void Who_sits_in_a_car_that_was_not_chosen_gets_out_before_the_window()
    {
        Carry(Toy("Maisie"), FindCar("camper").sockets[0]);
        BringIntoView("racer", arrow: "arrow-right");
        CallOntoPlatform();
        Assert.Equal("racer", CarOnPlatform!.Name);
        Assert.NotNull(Reach.FindTouchableSpot(Toy("Maisie")));
        Assert.StartsWith("Floor", Toy("Maisie").Transform.Parent!.Name);
        Assert.InRange(Toy("Maisie").Transform.X, 10, 17); // the floor before the window, in units
    }

    [Fact]
    public void Whoever_comes_in_hears_no_car_doors()
    {
        AssertStaysSilent(Sounds.Vehicle.Door, 0.3f); // the four cars have just been put into their row
        LeaveAndComeBack();
        AssertStaysSilent(Sounds.Vehicle.Door, 0.3f);
    }

    [Fact]
    public void The_row_moves_on_past_the_empty_place_of_a_car_that_cannot_be_read()
    {
        BeginNewWorld();
        Device.Files.DeleteFile($"{Saves.GetSharablesPath()}/{GarageCars.Bug.Id}{SaveManager.ShareableTasksExtension}");
        Enter(Garage.Definition);
        Assert.Equal(["camper", "pickup", "racer"], CarNames);
        Tap("arrow-left"); // from the camper, past the place of the bug
        WaitSeconds(1.5f);
        CallOntoPlatform();
        Assert.Equal("pickup", CarOnPlatform!.Name);
    }
}
