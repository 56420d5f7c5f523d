using Framework.Custom;
using Framework.Extensions;
using static Content.Pictures.Ballroom;

namespace Content.Castle;

/// <summary>Gilded chairs, and two thrones: a tap on an empty one calls its king or its queen, wherever they are.</summary>
public static class BallSeats
{
    private const string KING = "King's throne", QUEEN = "Queen's throne", CHAIR = "Gilded chair";
    private const int MOST_CHAIRS = 4;

    private static readonly Fitting _king = Calls(KING, BallroomPeople.Cornelius), _queen = Calls(QUEEN, BallroomPeople.Philippa);

    /// <summary>By which the seats are found that a room may have.</summary>
    internal static string[] Marks { get; } =
        [SeatOf(KING), SeatOf(QUEEN), .. Enumerable.Range(1, MOST_CHAIRS).Select(number => SeatOf($"{CHAIR} {number}"))];

    /// <summary>Adds both thrones on their dais, by its foot.</summary>
    public static (Holder King, Holder Queen) AddThrones(this Stage room, float x, float y)
    {
        room.Thing("Dais", x, y).Shadow(250, 10).Layers(Dais);
        return (room.AddThrone(KING, x - 110, y - 34, ThroneKingBack, ThroneKingFront),
            room.AddThrone(QUEEN, x + 110, y - 34, ThroneQueenBack, ThroneQueenFront));
    }

    /// <param name="number">From 1 on.</param>
    public static Holder AddGildedChair(this Stage room, int number, float x, float y)
    {
        Piece chair = room.Stand($"{CHAIR} {number}", x, y, shadow: 56);
        Holder seat = chair.AddSeat(chair.Transform.GameObject.Name, ChairBack, ChairFront);
        chair.Answers(Sounds.Tap.Cushion);
        return seat;
    }

    private static Holder AddThrone(this Stage room, string name, float x, float y, Picture back, Picture front)
    {
        Piece throne = room.Stand(name, x, y, shadow: 70).Marked(name);
        Holder seat = throne.AddSeat(name, back, front);
        throne.Tapped().Wobbles().Sounds(Sounds.Ball.Fanfare).Puffs(Puff.Confetti, 0, -250);
        return seat;
    }

    private static Holder AddSeat(this Piece chair, string name, Picture back, Picture front)
    {
        Holder seat = chair.Layers(back).Seat(0, -86);
        seat.Marked(SeatOf(name));
        chair.Layers(front);
        return seat;
    }

    private static string SeatOf(string chair) => $"{chair}/Seat";

    private static Fitting Calls(string throne, CastMember who) => Fitting.Of<CorvelleThirdMenuCharacterPull>(throne, (call, props) =>
    {
        Socket seat = props.Find<Socket>(SeatOf(throne));
        (call.characterName, call.spawnPoint) = (who.Tag, seat.Transform);
        props.Find<Clickable>(throne).onPointerTap += _ =>
        {
            if (seat.Count > 0) return;
            call.GetCharacter();
            call.TransferCharacter();
            if (!call.CharacterFound) return;
            CharacterController? called = Scenes.FindComponents<CharacterController>().Find(person => person.GetComponent<Shareable>()?.shareableTag == who.Tag);
            if (called is not null) seat.TryToReceive(called.GameObject);
        };
    });
}
