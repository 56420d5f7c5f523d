using Content;
using Framework.Extensions;
using Framework.Extensions.Pets;
using static SocketTagValues;

namespace Play;

public class SeatTests : PeopleTest
{
    private const float A_RIDE = 12; // seconds

    [Theory, MemberData(nameof(EveryPlace))]
    public void Every_seat_and_bed_in_sight_takes_somebody_from_a_finger_and_gives_them_back(string name)
    {
        (SocketTag? Tag, CastMember Who)[] uses =
        [
            (AREA_CHARACTER_SITTING, Cast.Dad), (AREA_CHARACTER_SITTING_BABY, Cast.Bo),
            (AREA_CHARACTER_SITTING_ON_TOILET, Cast.Max),
            (AREA_CHARACTER_SLEEPING, Cast.Dad), (AREA_CHARACTER_SLEEPING_BABY, Cast.Bo), (AREA_CHARACTER_LAYING_DOWN, Cast.Max),
        ];
        if (name != Here.Name) Enter(name);
        RemoveEverybody();
        ManagerRunner.Find<DailyGiftManager>()!.enableDailyGifts = false; // one would lie before all seats

        List<(Socket Seat, Vector2 Home, CastMember Who)> tries =
        [
            .. uses.SelectMany(use => All<Socket>().Where(seat => seat.HasTag(use.Tag) && IsAvailable(seat))
                .Select(seat => (seat, seat.Transform.PositionXY, use.Who))),
        ];
        Assert.True(tries.Count > 0, $"{name} has no seat and no bed.");
        AssertNone(tries.Select(each => FaultOf(each.Seat, each.Home, each.Who)).OfType<string>());
    }

    [Theory]
    [InlineData("Bookcase", 115, false)] // under the next shelf
    [InlineData("Bookcase", 416, false)] // under the ceiling
    [InlineData("Table", 72, true)]
    public void Somebody_stands_on_a_shelf_only_if_there_is_headroom(string name, float level, bool stays)
    {
        RemoveEverybody();
        LeaveAndComeBack();
        Transform furniture = Part<Transform>(name);
        Draggable max = AddPerson(Cast.Max).GetRequiredComponent<Draggable>();

        Carry(max, furniture.PositionXY + Board.Offset(-40, -level - Cast.Max.Kind.LegLength - 20));

        Assert.True(stays == max.IsChildOf(furniture), Reach.NameOf(max));
        if (!stays) Assert.True(max.GetLowestPoint < furniture.Y, "He is behind it.");
    }

    private string? FaultOf(Socket seat, Vector2 home, CastMember who)
    {
        if (seat.Transform.PositionXY != home) WaitSeconds(A_RIDE); // or the next seat of a roundabout comes to where the finger lets go
        if (seat.GetComponent<SocketLimiter>() != null) who = Cast.Bo; // a ride for the little ones
        foreach (PetBase pet in seat.GetComponentsBelow<PetBase>()) Object.DestroyNow(pet.GameObject);
        List<Draggable> toys = seat.GetComponentsBelow<Draggable>(); // which make room
        float x = Board.Pixels(seat.Transform.X - Here.Place.LeftEnd);
        CharacterController guest = AddPerson(who with { Name = "Guest" }, x);
        bool wasTaken = false;
        guest.onBodyStateChanged += (_, state) => wasTaken |= state != CharacterState.Standing && guest.IsChildOf(seat);

        Carry(guest, seat);
        WaitSeconds(1); // a slide lets go at its foot
        bool isInReach = toys.Append(guest.GetRequiredComponent<Draggable>()).All(each => Reach.FindTouchableSpot(each) is not null);
        Object.DestroyNow(guest.GameObject);
        return wasTaken && isInReach ? null : $"{Reach.NameOf(seat)} {(wasTaken ? "keeps" : "refuses")} {who.Name}.";
    }
}
