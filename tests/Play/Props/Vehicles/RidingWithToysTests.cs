using Content;
using Content.Toys;
using Content.Vehicles;
using Framework.Extensions;
using static Framework.Core.ShareableVehicleTaskBase;

namespace Play.Vehicles;

/// <summary>Friends take their toys along, though a door hides one of their hands.</summary>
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
            Socket[] seats = [.. car.GetComponentsBelow<Socket>().Where(place => place is { Name: "Seat", Count: 0 })];
            string[] riders = [.. _friends.Zip(seats, (friend, seat) => Board(friend, hands, seat))];
            Assert.NotEmpty(riders);
            Assert.All(riders, rider => Assert.True(Toy(rider).IsChildOf(car), rider));
            AssertHaveTheirs();

            car.Cancel();
            car.StartLeaveTheSceneProcess();
            WaitSeconds(hands.Length == 1 ? 8 : 0.3f);
            if (hands.Length == 2) LeaveAndComeBack(); // saved on the way
            Assert.All(riders, rider => Assert.Null(Toy(rider).GetComponentAbove<ShareableVehicleTask>()));
            AssertHaveTheirs();
            foreach (string rider in riders) Object.DestroyNow(Toy(rider).GameObject);

            void AssertHaveTheirs() => Assert.All(riders, rider =>
                Assert.All(hands, hand => Assert.True(Toy($"{rider} {hand}").IsChildOf(Toy(rider)), $"{rider} {hand}")));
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
        PlaceDefinition there = Enter(to);
        Enter(from);
        ManagerRunner.Find<DailyGiftManager>()!.enableDailyGifts = false;
        WaitUntil(() => Reach.FindTouchableSpot(Part<Clickable>(way)) is not null); // a lift has to open first
        string rider = Board(Cast.Kofi, [Side.Left, Side.Right], Part<Socket>(seat));
        Press(Part<Clickable>(way)).Up();
        AwaitRoom(there);
        WaitSeconds(3);
        Assert.All(["Left", "Right"], hand => Assert.True(Toy($"{rider} {hand}").IsChildOf(Toy(rider)), hand));
    }

    private string Board(CastMember friend, Side[] hands, Socket seat)
    {
        CharacterController rider = AddPerson(friend, 900);
        foreach (Side side in hands)
        {
            Draggable toy = AddToy(() => CuddlyToys.TeddyBear.New().Named($"{friend.Name} {side}"), 900);
            (side == Side.Left ? rider.socketData.handLeft : rider.socketData.handRight)!.HoldMe(toy.GameObject);
        }
        WaitSeconds(0.5f);
        Carry(rider.GetRequiredComponent<Draggable>(), seat);
        Assert.All(hands, side => Assert.NotNull(Reach.FindTouchableSpot(Toy($"{friend.Name} {side}"))));
        return rider.Name;
    }
}
