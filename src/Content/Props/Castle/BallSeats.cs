using static Content.Pictures.Ballroom;

namespace Content.Castle;

/// <summary>Gilded chairs, and two thrones: a tap on an empty one calls its king or its queen, wherever they are.</summary>
public static class BallSeats
{
    private const string KING = "King's throne";
    private const string QUEEN = "Queen's throne";

    private const float SEAT = -86;
    private const float SLIDES = 0.2f; // units: a finger that moves the room further than that calls nobody

    private static readonly Fitting _king = Calls(KING, BallroomPeople.Cornelius);
    private static readonly Fitting _queen = Calls(QUEEN, BallroomPeople.Philippa);

    /// <summary>Adds both thrones on their dais, by its foot.</summary>
    public static (Holder King, Holder Queen) AddThrones(this Stage room, float x, float y)
    {
        room.Thing("Dais", x, y).Shadow(250, 10).Layers(Dais);
        return (room.AddThrone(KING, x - 110, y - 34, ThroneKingBack, ThroneKingFront),
            room.AddThrone(QUEEN, x + 110, y - 34, ThroneQueenBack, ThroneQueenFront));
    }

    public static Holder AddGildedChair(this Stage room, float x, float y)
    {
        Piece chair = room.Stand("Gilded chair", x, y, shadow: 56).Layers(ChairBack);
        Holder seat = chair.Chair(0, SEAT);
        chair.Layers(ChairFront).Answers(Sounds.Tap.Cushion);
        return seat;
    }

    private static Holder AddThrone(this Stage room, string name, float x, float y, Picture back, Picture front)
    {
        Piece throne = room.Stand(name, x, y, shadow: 70).Marked(name).Layers(back);
        Holder seat = throne.Chair(0, SEAT);
        seat.Marked(SeatOf(name));
        throne.Layers(front).Pressed().Wobbles().Sounds(Sounds.Ball.Fanfare).Puffs(Puff.Confetti, 0, -250);
        return seat;
    }

    private static string SeatOf(string throne) => $"{throne}/Seat";

    private static Fitting Calls(string throne, CastMember who) => Fitting.Of<CorvelleThirdMenuCharacterPull>(throne, (call, props) =>
    {
        Socket seat = props.Find<Socket>(SeatOf(throne));
        call.characterName = who.Tag;
        call.spawnPoint = seat.Transform;
        Clickable front = props.Find<Clickable>(throne);
        float seenFrom = 0;
        front.onPointerDown += _ => seenFrom = Camera.Main!.Transform.X;
        front.onPointerUp += _ =>
        {
            bool hasSlid = MathF.Abs(Camera.Main!.Transform.X - seenFrom) > SLIDES;
            if (hasSlid || seat.Count > 0) return;
            call.GetCharacter();
            call.TransferCharacter();
            if (call.CharacterFound && Scenes.FindComponents<Shareable>().Find(IsCalled) is { } here) seat.TryToReceive(here.GameObject);
        };

        bool IsCalled(Shareable person) => person.shareableTag == who.Tag;
    });
}
