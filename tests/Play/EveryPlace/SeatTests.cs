using Content;
using Framework.Extensions;
using Framework.Extensions.Pets;
using static SocketTagValues;

namespace Play;

/// <summary>Tests that people can be put onto every seat and bed of a place, and be taken off again.</summary>
public class SeatTests : PeopleTest
{
    private const float RIDE_SECONDS = 12; // on a roundabout

    [Theory, MemberData(nameof(EveryPlace))]
    public void Every_seat_and_bed_in_sight_takes_somebody_from_a_finger_and_gives_them_back(string name)
    {
        // Kinds of seats, each with somebody who fits there.
        (SocketTag? Tag, CastMember Who)[] guestsByTag =
        [
            (AREA_CHARACTER_SITTING, Cast.Dad), (AREA_CHARACTER_SITTING_BABY, Cast.Bo),
            (AREA_CHARACTER_SITTING_ON_TOILET, Cast.Max),
            (AREA_CHARACTER_SLEEPING, Cast.Dad), (AREA_CHARACTER_SLEEPING_BABY, Cast.Bo), (AREA_CHARACTER_LAYING_DOWN, Cast.Max),
        ];
        if (name != Here.Name) Enter(name);
        RemoveEverybody();
        ManagerRunner.Find<DailyGiftManager>()!.enableDailyGifts = false; // a gift would lie in front of the seats

        List<(Socket Seat, Vector2 Home, CastMember Who)> tries =
        [
            .. guestsByTag.SelectMany(guest => All<Socket>().Where(seat => seat.HasTag(guest.Tag) && IsAvailable(seat))
                .Select(seat => (seat, seat.Transform.PositionXY, guest.Who))),
        ];
        Assert.True(tries.Count > 0, $"{name} has no seat and no bed.");
        AssertNone(tries.Select(each => FaultOf(each.Seat, each.Home, each.Who)).OfType<string>());
    }

    [Theory]
    [InlineData("Bookcase", 115, false)] // below the next shelf
    [InlineData("Bookcase", 416, false)] // below the ceiling
    [InlineData("Table", 72, true)]
    public void Somebody_stands_on_a_shelf_only_if_there_is_headroom(string name, float pixelsAboveFloor, bool stays)
    {
        RemoveEverybody();
        LeaveAndComeBack();
        Transform furniture = Part<Transform>(name);
        Draggable max = AddPerson(Cast.Max).GetRequiredComponent<Draggable>();

        // Max is let go with his feet 20 pixels above the shelf, a little left of its middle.
        float pivotHeight = pixelsAboveFloor + Cast.Max.Kind.LegLength + 20;
        Carry(max, furniture.PositionXY + Board.Offset(-40, -pivotHeight));

        Assert.True(stays == max.IsChildOf(furniture), $"Max is here: {Reach.NameOf(max)}.");
        if (!stays) Assert.True(max.GetLowestPoint < furniture.Y, "Max stands behind the furniture, and not in front of it.");
    }

    /// <summary>Puts somebody onto a seat. Returns what is wrong, or null if they sit or lie there and can be taken off again.</summary>
    /// <param name="home">Where the seat was before anybody sat there.</param>
    private string? FaultOf(Socket seat, Vector2 home, CastMember who)
    {
        // While a roundabout turns, another of its seats would come to the point where the finger lets go. So the ride must end first.
        if (seat.Transform.PositionXY != home) WaitSeconds(RIDE_SECONDS);
        foreach (PetBase pet in seat.GetComponentsBelow<PetBase>()) Object.DestroyNow(pet.GameObject);
        List<Draggable> toysOnSeat = seat.GetComponentsBelow<Draggable>();

        bool isForLittleOnes = seat.GetComponent<SocketLimiter>() != null;
        CastMember visitor = isForLittleOnes ? Cast.Bo : who;
        CharacterController guest = AddGuest(visitor, seat);
        bool wasTaken = false;
        guest.onBodyStateChanged += (_, state) => wasTaken |= state != CharacterState.Standing && guest.IsChildOf(seat);

        Carry(guest, seat);
        WaitSeconds(1); // a slide lets go at its foot

        // A finger must reach the guest, and also the toys, which make room for the guest.
        List<Draggable> all = [.. toysOnSeat, guest.GetRequiredComponent<Draggable>()];
        bool areAllInReach = all.TrueForAll(each => Reach.FindTouchableSpot(each) is not null);
        Object.DestroyNow(guest.GameObject);

        if (!wasTaken) return $"{Reach.NameOf(seat)} refuses {visitor.Name}.";
        return areAllInReach ? null : $"{Reach.NameOf(seat)} keeps {visitor.Name}.";
    }

    /// <summary>Makes somebody anew, on the floor below a seat.</summary>
    private CharacterController AddGuest(CastMember who, Socket seat)
    {
        float x = Board.Pixels(seat.Transform.X - Here.Place.LeftEnd);
        return AddPerson(who with { Name = "Guest" }, x);
    }
}
