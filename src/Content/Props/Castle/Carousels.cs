using static Content.Pictures.Fairground;

namespace Content.Castle;

/// <summary>A carousel with three seats, and the button beside it that starts and stops it.</summary>
public static class Carousels
{
    // The names by which the carousel finds its parts. Those of seats and lamps are followed by an index, from the left. Saved places
    // contain these names, so they can't be changed.
    private const string CAROUSEL = "Carousel";
    private const string TUNE = "Carousel/Tune";
    private const string SEAT = "Carousel/Seat";
    private const string LAMP = "Carousel/Lamp";

    private const int SEAT_COUNT = 3;
    private const int LAMP_COUNT = 11;
    private const float LAMP_SPACING = 62; // pixels
    private const float SEAT_SPACING = 205; // pixels
    private const float LOWEST_SEAT_Y = -116; // pixels from the foot of the carousel
    private const float BOB_HEIGHT = 60; // pixels by which a seat goes up and down

    private static readonly Color[] _lampColors =
        [Color.Hex(0xffe27a), Color.Hex(0xff9fc4), Color.Hex(0x9fe0f5), Color.Hex(0xb8f0a0)];

    // Adds the component that runs the carousel, which is never saved. Nothing else reads this field: the game finds it by its type, and
    // runs it at each visit of a place with a carousel. All parts are found by their names then.
    private static readonly Fitting _running = Fitting.AtEachVisit<CorvelleThreeHinta>(CAROUSEL, (carousel, props) =>
    {
        carousel.lights = [.. Enumerable.Range(0, LAMP_COUNT).Select(index => props.Find<SpriteRenderer>($"{LAMP} {index}"))];

        // The component calls its seats "hinta".
        carousel.hinta = [.. Enumerable.Range(0, SEAT_COUNT).Select(index => props.Find<Transform>($"{SEAT} {index}"))];
        carousel.beginPoints = new Vector3[SEAT_COUNT];
        carousel.endPoints = new Vector3[SEAT_COUNT];
        for (int i = 0; i < SEAT_COUNT; i++)
        {
            // Each seat ends its way at the height at which its neighbours begin theirs.
            float x = carousel.hinta[i].LocalX;
            carousel.beginPoints[i] = new Vector3(x, Board.Units(StartHeight(i)), 0);
            carousel.endPoints[i] = new Vector3(x, Board.Units(StartHeight(i + 1)), 0);
        }
        carousel.carouselLoop = props.Find<ActionAudioControl>(TUNE);
    });

    /// <summary>Adds the carousel with its foot at this position.</summary>
    /// <param name="button">Where the post with the button stands.</param>
    /// <returns>The seats, from the left.</returns>
    public static Holder[] AddCarousel(this Stage room, float x, float y, (float X, float Y) button)
    {
        Piece carousel = room.AddFurniture(CAROUSEL, x, y, shadowRadius: 300).FindableAs(CAROUSEL).IgnoredByLamps();
        carousel.Layers(CarouselBase, CarouselDrum);
        carousel.AddGroup("Tune").FindableAs(TUNE).AddSoundPlayer(Sounds.Fair.Carousel);
        Holder[] riders = carousel.AddSeats();
        carousel.AddShelf(left: -290, right: 290, y: -20).MadeOf(Grounds.Wood); // for whoever stands beside the seats
        carousel.Layers(CarouselRoof).AddSnowOnRoof(left: -320, right: 320, eavesY: -470, ridgeY: -584);
        for (int i = 0; i < LAMP_COUNT; i++) carousel.AddLamp(i);

        room.AddButton(button.X, button.Y);
        return riders;
    }

    private static Holder[] AddSeats(this Piece carousel)
    {
        // Seats are never lower than BOB_HEIGHT above the pivot of this group. Saved places contain the group, so its pivot can't be moved.
        const float PIVOT_Y = LOWEST_SEAT_Y + BOB_HEIGHT;
        Piece seats = carousel.AddGroup("Seats", 0, PIVOT_Y);
        for (int i = 0; i < SEAT_COUNT; i++) seats.Put(CarouselPole, SeatX(i), -PIVOT_Y); // on the foot of the carousel
        return
        [
            seats.AddSeat(0).AddAnimal(SeatHorse, Sounds.Animal.Horse),
            seats.AddSeat(1).AddBoat(SeatSwanBack, SeatSwanFront, Sounds.Animal.Duck),
            seats.AddSeat(2).AddAnimal(SeatUnicorn, Sounds.Magic.Sparkle),
        ];
    }

    /// <summary>Adds the part that moves up and down, for an animal or a boat.</summary>
    private static Piece AddSeat(this Piece seats, int index) =>
        seats.AddGroup($"Seat {index}", SeatX(index), -StartHeight(index)).FindableAs($"{SEAT} {index}");

    private static float SeatX(int index) => (index - 1) * SEAT_SPACING;

    /// <summary>
    /// Returns how many pixels a seat is above the pivot of all seats before the first ride. Each is up while its neighbours are down.
    /// </summary>
    private static float StartHeight(int seat) => seat % 2 == 0 ? BOB_HEIGHT : 2 * BOB_HEIGHT;

    private static Holder AddAnimal(this Piece seat, Picture look, SoundAsset voice)
    {
        seat.Put(look).WobblesWhenPressed(voice);
        return seat.AddSeat(-4, -46);
    }

    private static Holder AddBoat(this Piece seat, Picture back, Picture front, SoundAsset voice)
    {
        seat.Put(back);
        Holder rider = seat.AddSeat(-12, -24).HidesBelow(48);
        seat.Put(front).TouchArea(0, 8, width: 176, height: 76).WobblesWhenPressed(voice); // without its neck, so that a rider can be fed
        return rider;
    }

    private static void AddLamp(this Piece carousel, int index)
    {
        const int MIDDLE_LAMP = LAMP_COUNT / 2;
        const float RIM_Y = -451; // of the roof

        Piece place = carousel.AddGroup("Lamp", (index - MIDDLE_LAMP) * LAMP_SPACING, RIM_Y).Glowing().IgnoredByFingers();
        place.Put(LampOff);
        Color color = _lampColors[index % _lampColors.Length];
        Piece lit = place.Put(LampGlow).Tinted(color).FindableAs($"{LAMP} {index}").Hidden();
        lit.Put(Lamp).Tinted(color).Renderer.SortingOrder = 2; // in front of its glow
    }

    /// <summary>Adds the button. The post below it takes tickets, each of which starts a carousel that stands.</summary>
    private static void AddButton(this Stage room, float x, float y)
    {
        Piece post = room.AddFurniture("Carousel's button", x, y, shadowRadius: 58).Layers(RidePost);
        Moment pressed = post.AddButton(RideButton, RideButtonPressed, 0, -124).Sounds(Sounds.Switch.Button);
        Switch running = post.AddSwitch().Shows(pressed.Owner.Put(RideButtonLit).Glowing()); // on while the carousel runs

        // The component that runs the carousel is new at each visit. So the post can't keep it, and looks it up whenever it is needed.
        DynamicGetReference carousel = post.Add<DynamicGetReference>();
        carousel.crossSceneReference = FindableObjects.ReferenceTo(CAROUSEL);
        carousel.serializableType = typeof(CorvelleThreeHinta);
        StartsOrStops(pressed.Flips(running).Event);

        // A ticket starts the carousel, but doesn't stop it.
        ActionConditions startIfStanding = running.AddConditions();
        FrameworkEventBase isStanding = startIfStanding.AddCase(Switch.IsOn.No).executeEvents;
        isStanding.Wire(running.State.Execute);
        StartsOrStops(isStanding);
        post.TakesTickets().Does(startIfStanding.Execute);
        post.AfterLoad().TurnsOff(running); // the carousel stands at the beginning of each visit

        void StartsOrStops(FrameworkEventBase moment) =>
            moment.WireCall(() => carousel.Supplied<CorvelleThreeHinta>().ExecuteRevertHinta());
    }
}
