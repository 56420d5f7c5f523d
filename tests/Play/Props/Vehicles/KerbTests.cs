using Content.Vehicles;
using Framework.Extensions;

namespace Play.Vehicles;

/// <summary>None that stops in the street hides another that waits there.</summary>
public class KerbTests : VehicleTest
{
    private static StreetTrucksManager Trucks => ManagerRunner.Find<StreetTrucksManager>()!;

    private static FakeShuttleBus Bus => All<FakeShuttleBus>()[0];

    [Fact]
    public void A_truck_stops_beside_a_taxi()
    {
        ShareableVehicleTask taxi = CallTo(Trucks.draggablesTruckPrefab.targetXPosition - 3);
        Trucks.InstantiateDraggablesTruck();
        StreetTruck truck = Scenes.FindComponent<StreetTruck>()!;
        WaitUntil(() => truck.Transform.X == truck.targetXPosition);
        AssertApart(truck, taxi);
    }

    [Fact]
    public void A_shuttle_bus_stops_beside_a_taxi()
    {
        ShareableVehicleTask taxi = CallTo(Bus.destinationPosition.X);
        BringBus();
        AssertApart(Bus, taxi);
    }

    [Fact]
    public void A_taxi_stops_beside_a_shuttle_bus_and_in_view()
    {
        BringBus();
        ShareableVehicleTask taxi = CallTo(Bus.destinationPosition.X);
        AssertApart(Bus, taxi);
        Assert.Equal(taxi.Transform.X, Camera.Main!.Transform.X, 0.1f);
    }

    private static void AssertApart(Component one, Component other) =>
        Assert.False(one.CalculateBoundsFromRenderers().Overlaps(other.CalculateBoundsFromRenderers()));

    private ShareableVehicleTask CallTo(float x)
    {
        LookAt(x);
        return Call(Taxis.Task.Id);
    }

    private void BringBus()
    {
        Bus.HandleItemSpawned(Toy("Jin"));
        WaitUntil(() => !Bus.alreadyComing);
        WaitSeconds(1);
    }
}
