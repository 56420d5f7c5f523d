using Content;
using Content.Toys;
using Content.Vehicles;
using Framework.Extensions;
using static Framework.Core.ShareableVehicleTaskBase;

namespace Play.Vehicles;

/// <summary>
/// Tests that friends take their toys along when they ride somewhere, though the side of a vehicle hides one of their hands. The toys are
/// named after friend and hand, such as "Kofi Left", so that they can be found after the ride.
/// </summary>
public class RidingWithToysTests() : PeopleTest(Street.Definition)
{
    private static readonly CastMember[] _friends = [Cast.Kofi, Cast.Dad, Cast.Tess];

    public static TheoryData<string> Cars =>
        [Taxis.Task.Id, Buses.Task.Id, FireEngines.Task.Id, FriendsCars.OfRory.Id, PizzaCars.Task.Id];

    [Theory, MemberData(nameof(Cars))]
    public void What_they_hold_in_either_hand_or_in_both_is_seen_in_the_car_and_theirs_afterwards(string task)
    {
        foreach (Side[] hands in new Side[][] { [Side.Left], [Side.Right], [Side.Left, Side.Right] })
        {
            var car = (ShareableVehicleTask)ManagerRunner.Find<PhoneSystemManager>()!.StartTask(task, "")!;
            WaitUntil(() => car.VehicleState == State.Wait);
            Socket[] freeSeats = [.. car.GetComponentsBelow<Socket>().Where(place => place is { Name: "Seat", Count: 0 })];
            List<string> riders = [];
            foreach ((CastMember friend, Socket seat) in _friends.Zip(freeSeats)) // some cars have fewer seats than there are friends
                riders.Add(SeatWithToys(friend, hands, seat));
            Assert.NotEmpty(riders);
            Assert.All(riders, rider => Assert.True(Toy(rider).IsChildOf(car), rider));
            AssertHold(riders, hands);

            // The car leaves. Once, the child goes away too, so that the street is saved while the car is on its way.
            bool childLeaves = hands.Length == 2;
            car.Cancel();
            car.StartLeaveTheSceneProcess();
            WaitSeconds(childLeaves ? 0.3f : 8);
            if (childLeaves) LeaveAndComeBack();
            Assert.All(riders, rider => Assert.Null(Toy(rider).GetComponentAbove<ShareableVehicleTask>()));
            AssertHold(riders, hands);

            foreach (string rider in riders) Object.DestroyNow(Toy(rider).GameObject); // the next round makes them anew
        }
    }

    [Theory]
    [InlineData("Roof", "Gondola station/To Mountain", "Gondola/Seat", "Mountain")]
    [InlineData("Roof", "Lift/To Arcade", "Lift/Standing place", "Arcade")]
    [InlineData("PirateBay", "Boat's arrow", "Lowered boat/Bench", "SkullIsland")]
    [InlineData("Harbour", "Bubble/Way on", "Bubble/Seat", "Hub")]
    [InlineData("ShipDeck", "Diving bell/Way on", "Diving bell/Seat", "SeaBed")]
    public void They_arrive_in_another_place_with_what_they_hold_in_both_hands(string from, string way, string seat, string to)
    {
        PlaceDefinition destination = Enter(to);
        Enter(from);
        ManagerRunner.Find<DailyGiftManager>()!.enableDailyGifts = false; // a gift could cover the way
        WaitUntil(() => Reach.FindTouchableSpot(Part<Clickable>(way)) is not null); // a lift has to open first

        Side[] bothHands = [Side.Left, Side.Right];
        string rider = SeatWithToys(Cast.Kofi, bothHands, Part<Socket>(seat));
        Press(Part<Clickable>(way)).Up();
        AwaitRoom(destination);
        WaitSeconds(3);
        AssertHold([rider], bothHands);
    }

    private static string NameOfToy(string rider, Side hand) => $"{rider} {hand}";

    private static void AssertHold(IEnumerable<string> riders, Side[] hands)
    {
        foreach (string rider in riders)
        {
            foreach (Side hand in hands)
                Assert.True(Toy(NameOfToy(rider, hand)).IsChildOf(Toy(rider)), NameOfToy(rider, hand));
        }
    }

    /// <summary>
    /// Makes a friend who holds a teddy bear in each of these hands, and carries them to a seat. Asserts that a finger can reach the
    /// teddies there.
    /// </summary>
    /// <returns>The friend's name.</returns>
    private string SeatWithToys(CastMember friend, Side[] hands, Socket seat)
    {
        const float FREE_FLOOR_X = 900; // pixels: free in all these places

        CharacterController rider = AddPerson(friend, FREE_FLOOR_X);
        foreach (Side hand in hands)
        {
            Draggable toy = AddToy(() => CuddlyToys.TeddyBear.New().Named(NameOfToy(friend.Name, hand)), FREE_FLOOR_X);
            Socket palm = (hand == Side.Left ? rider.socketData.handLeft : rider.socketData.handRight)!;
            palm.HoldMe(toy.GameObject);
        }
        WaitSeconds(0.5f);
        Carry(rider.GetRequiredComponent<Draggable>(), seat);
        Assert.All(hands, hand => Assert.NotNull(Reach.FindTouchableSpot(Toy(NameOfToy(friend.Name, hand)))));
        return rider.Name;
    }
}
