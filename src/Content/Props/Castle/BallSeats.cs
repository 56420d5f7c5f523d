using static Content.Pictures.Ballroom;

namespace Content.Castle;

/// <summary>The seats of the ballroom: gilded chairs, and two thrones. A tap on an empty throne calls its king or its queen.</summary>
public static class BallSeats
{
    // The names by which the thrones are found at each visit.
    private const string KING = "King's throne";
    private const string QUEEN = "Queen's throne";

    private const float SEAT_Y = -86; // pixels from the foot of a chair or throne
    private const float TAP_TOLERANCE = 0.2f; // units: a finger that slides the room further than that calls nobody

    // Let a tap on a throne call its owner. Nothing else reads these fields: the game finds them by their type, and runs them at each visit
    // of a place with thrones.
    private static readonly Fitting _king = FitThrone(KING, BallroomPeople.Cornelius);
    private static readonly Fitting _queen = FitThrone(QUEEN, BallroomPeople.Philippa);

    /// <summary>Adds both thrones on their dais.</summary>
    /// <returns>The seats of the king and of the queen.</returns>
    public static (Holder King, Holder Queen) AddThrones(this Stage room, float x, float y)
    {
        room.AddGroup("Dais", x, y).CastsShadow(radiusX: 250, radiusY: 10).Layers(Dais);
        Holder king = room.AddThrone(KING, x - 110, y - 34, ThroneKingBack, ThroneKingFront);
        Holder queen = room.AddThrone(QUEEN, x + 110, y - 34, ThroneQueenBack, ThroneQueenFront);
        return (king, queen);
    }

    /// <summary>Adds a chair with its foot at this position.</summary>
    public static Holder AddGildedChair(this Stage room, float x, float y)
    {
        Piece chair = room.AddFurniture("Gilded chair", x, y, shadowRadius: 56).Layers(ChairBack);
        Holder seat = chair.AddChair(0, SEAT_Y);
        chair.Layers(ChairFront).WobblesWhenPressed(Sounds.Tap.Cushion);
        return seat;
    }

    private static Holder AddThrone(this Stage room, string name, float x, float y, Picture back, Picture front)
    {
        Piece throne = room.AddFurniture(name, x, y, shadowRadius: 70).FindableAs(name).Layers(back);
        Holder seat = throne.AddChair(0, SEAT_Y);
        seat.FindableAs(SeatMark(name));
        throne.Layers(front).Pressed().Wobbles().Sounds(Sounds.Ballroom.Fanfare).Puffs(Puff.Confetti, 0, -250);
        return seat;
    }

    /// <summary>The name by which a throne finds its seat.</summary>
    private static string SeatMark(string throne) => $"{throne}/Seat";

    /// <summary>Lets a tap on an empty throne call its owner, from wherever they are.</summary>
    private static Fitting FitThrone(string name, CastMember owner) =>
        Fitting.AtEachVisit<CorvelleThirdMenuCharacterPull>(name, (call, props) =>
        {
            Socket seat = props.Find<Socket>(SeatMark(name));
            call.characterName = owner.Tag;
            call.spawnPoint = seat.Transform;

            Clickable throne = props.Find<Clickable>(name);
            // A finger that slides the room may begin on a throne, which is large.
            float viewAtPress = 0; // the x of the view when the finger came down
            throne.onPointerDown += _ => viewAtPress = Camera.Main!.Transform.X;
            throne.onPointerUp += _ =>
            {
                bool hasSlidRoom = MathF.Abs(Camera.Main!.Transform.X - viewAtPress) > TAP_TOLERANCE;
                if (!hasSlidRoom && seat.Count == 0) CallToSeat(call, owner, seat);
            };
        });

    /// <summary>Brings somebody into this room, and onto a seat. Nothing happens if a finger holds them.</summary>
    private static void CallToSeat(CorvelleThirdMenuCharacterPull call, CastMember owner, Socket seat)
    {
        call.GetCharacter(); // finds the person, wherever they are
        if (!call.CharacterFound) return;
        call.TransferCharacter(); // drops them above the seat, but doesn't put them into it
        Shareable? called = Scenes.FindComponents<Shareable>().Find(person => person.shareableTag == owner.Tag);
        if (called is not null) seat.TryToReceive(called.GameObject);
    }
}
