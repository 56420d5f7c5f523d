using static Content.Pictures.Fairground;

namespace Content.Castle;

/// <summary>A carousel for three, and the button beside it that starts and stops it.</summary>
public static class Carousels
{
    private const string CAROUSEL = "Carousel";
    private const string TUNE = "Carousel/Tune";
    private const string SEAT = "Carousel/Seat";
    private const string LAMP = "Carousel/Lamp";
    private const int LAMPS = 11;
    private const float LAMPS_APART = 62; // pixels
    private const float POLES_APART = 205; // pixels
    private const float LOW = -116; // pixels
    private const float BOB = 60; // pixels

    private static readonly Color[] _colours =
        [Color.Hex(0xffe27a), Color.Hex(0xff9fc4), Color.Hex(0x9fe0f5), Color.Hex(0xb8f0a0)];

    private static readonly Fitting _running = Fitting.Of<CorvelleThreeHinta>(CAROUSEL, (carousel, props) =>
    {
        carousel.lights = [.. Enumerable.Range(0, LAMPS).Select(i => props.Find<SpriteRenderer>($"{LAMP} {i}"))];
        carousel.hinta = [.. Enumerable.Range(0, 3).Select(i => props.Find<Transform>($"{SEAT} {i}"))];
        carousel.beginPoints = [.. carousel.hinta.Select((seat, i) => new Vector3(seat.LocalX, Board.Units(StartOf(i)), 0))];
        carousel.endPoints = [.. carousel.hinta.Select((seat, i) => new Vector3(seat.LocalX, Board.Units(StartOf(i + 1)), 0))];
        carousel.carouselLoop = props.Find<ActionAudioControl>(TUNE);
    });

    /// <summary>Adds one by the middle of its foot, and gives its seats from the left.</summary>
    /// <param name="button">Where the post of its button stands.</param>
    public static Holder[] AddCarousel(this Stage room, float x, float y, (float X, float Y) button)
    {
        Piece carousel = room.Stand(CAROUSEL, x, y, shadow: 300).Marked(CAROUSEL).BeyondLamps();
        carousel.Layers(CarouselBase, CarouselDrum);
        carousel.Thing("Tune").Marked(TUNE).Player(Sounds.Fair.Carousel);

        // The seats' heights count from one bob below their lowest point.
        Piece seats = carousel.Thing("Seats", 0, LOW + BOB);
        for (int i = 0; i < 3; i++) seats.Put(CarouselPole, (i - 1) * POLES_APART, -LOW - BOB);
        Holder[] riders =
        [
            seats.AddSeat(0).Animal(SeatHorse, Sounds.Animal.Horse),
            seats.AddSeat(1).Boat(SeatSwanBack, SeatSwanFront, Sounds.Animal.Duck),
            seats.AddSeat(2).Animal(SeatUnicorn, Sounds.Magic.Sparkle),
        ];
        carousel.Shelf(-290, 290, -20).MadeOf(Grounds.Wood); // beside them
        carousel.Layers(CarouselRoof).SnowOnRoof(-320, 320, eavesY: -470, ridgeY: -584);
        for (int i = 0; i < LAMPS; i++) carousel.AddLamp(i);

        room.AddButton(button.X, button.Y);
        return riders;
    }

    private static Piece AddSeat(this Piece seats, int i) =>
        seats.Thing($"Seat {i}", (i - 1) * POLES_APART, -StartOf(i)).Marked($"{SEAT} {i}");

    // Each is up while its neighbours are down.
    private static float StartOf(int seat) => seat % 2 == 0 ? BOB : 2 * BOB;

    private static Holder Animal(this Piece seat, Picture look, SoundAsset voice)
    {
        seat.Put(look).Answers(voice);
        return seat.Seat(-4, -46);
    }

    private static Holder Boat(this Piece seat, Picture back, Picture front, SoundAsset voice)
    {
        seat.Put(back);
        Holder inside = seat.Seat(-12, -24).EndsBelow(48);
        seat.Put(front).TouchArea(0, 8, 176, 76).Answers(voice); // not its neck, or nobody could eat behind it
        return inside;
    }

    private static void AddLamp(this Piece carousel, int i)
    {
        Piece place = carousel.Thing("Lamp", (i - LAMPS / 2) * LAMPS_APART, -451).Glowing().Unmeasured();
        place.Put(LampOff);
        Color colour = _colours[i % _colours.Length];
        Piece lit = place.Put(LampGlow).Tinted(colour).Marked($"{LAMP} {i}").Hidden();
        lit.Put(Lamp).Tinted(colour).Renderer.SortingOrder = 2;
    }

    private static void AddButton(this Stage room, float x, float y)
    {
        Piece post = room.Stand("Carousel's button", x, y, shadow: 58).Layers(RidePost);
        Moment pressed = post.Button(RideButton, RideButtonPressed, 0, -124).Sounds(Sounds.Switch.Button);
        Switch lit = post.Switch().Shows(pressed.Owner.Put(RideButtonLit).Glowing());

        DynamicGetReference carousel = post.Add<DynamicGetReference>();
        carousel.crossSceneReference = Fittings.ReferenceTo(CAROUSEL);
        carousel.serializableType = typeof(CorvelleThreeHinta);
        pressed.Flips(lit).Event.WireCall(() => carousel.Supplied<CorvelleThreeHinta>().ExecuteRevertHinta());
        ActionConditions begins = lit.State.GameObject.AddComponent<ActionConditions>();
        begins.AddCase(Switch.IsOn.No).executeEvents!.Wire(lit.State.Execute)
            .WireCall(() => carousel.Supplied<CorvelleThreeHinta>().ExecuteRevertHinta());
        post.TakesTickets().Does(begins.Execute);
        post.AfterLoad().TurnsOff(lit); // as the carousel stands still then
    }
}
