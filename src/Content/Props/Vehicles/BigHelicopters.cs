using static Content.Pictures.Roof;

namespace Content.Vehicles;

/// <summary>A helicopter for three, whose doors open, and whose paint and stickers the desk beside it chooses.</summary>
internal sealed class BigHelicopter
{
    // Pixels: hips, and stickers on the doors.
    private const float SEATS = -128;
    private const float SHUT = -116;
    private const float OPEN = -108;

    private static readonly (Picture Body, Picture BackShut, Picture BackOpen, Picture FrontShut, Picture FrontOpen)[] _designs =
    [
        (StickerStarBody, StickerStarDoorBackClosed, StickerStarDoorBackOpen, StickerStarDoorFrontClosed, StickerStarDoorFrontOpen),
        (StickerFlowerBody, StickerFlowerDoorBackClosed, StickerFlowerDoorBackOpen, StickerFlowerDoorFrontClosed,
            StickerFlowerDoorFrontOpen),
        (StickerHeartBody, StickerHeartDoorBackClosed, StickerHeartDoorBackOpen, StickerHeartDoorFrontClosed,
            StickerHeartDoorFrontOpen),
        (StickerRainbowBody, StickerRainbowDoorBackClosed, StickerRainbowDoorBackOpen, StickerRainbowDoorFrontClosed,
            StickerRainbowDoorFrontOpen),
    ];

    private readonly List<SpriteRenderer> _paint = [];

    /// <param name="root">What flies. It must have no pictures yet.</param>
    public BigHelicopter(Piece root)
    {
        Root = root;
        Body = root.Thing("Body");
        Body.TouchArea(0, -200, 640, 330).Knocks(Sounds.Tap.Metal);
        Body.Layers(HelicopterBack);
        Piece cabin = Body.Cabin();
        BackSeat = cabin.Seat(-208, SEATS);
        MiddleSeat = cabin.Seat(2, SEATS);
        PilotSeat = cabin.Seat(205, SEATS);
        Painted(Body.Put(HelicopterPaint));
        Body.Layers(HelicopterFront);
        Piece badge = Body.Put(StickerStarBody, -346, -236);
        Body.Horn(300, -120, Sounds.Helicopter.Horn);

        (BackDoor, Piece backShut, Piece backOpen) = AddDoor("Back door", -175, -275,
            HelicopterDoorBackClosedPaint, HelicopterDoorBackClosed, HelicopterDoorBackOpenPaint, HelicopterDoorBackOpen);
        (FrontDoor, Piece frontShut, Piece frontOpen) = AddDoor("Front door", 2, 99,
            HelicopterDoorFrontClosedPaint, HelicopterDoorFrontClosed, HelicopterDoorFrontOpenPaint, HelicopterDoorFrontOpen);
        Stickers =
        [
            .. _designs.Select(design => new HelicopterStickers
            {
                body = badge.Renderer, bodySticker = design.Body, bodyPosition = badge.Transform.LocalXY,
                backDoorClosed = backShut.Renderer, backDoorClosedSticker = design.BackShut,
                backDoorClosedPosition = backShut.Transform.LocalXY,
                backDoorOpen = backOpen.Renderer, backDoorOpenSticker = design.BackOpen,
                backDoorOpenPosition = backOpen.Transform.LocalXY,
                frontDoorClosed = frontShut.Renderer, frontDoorClosedSticker = design.FrontShut,
                frontDoorClosedPosition = frontShut.Transform.LocalXY,
                frontDoorOpen = frontOpen.Renderer, frontDoorOpenSticker = design.FrontOpen,
                frontDoorOpenPosition = frontOpen.Transform.LocalXY,
            }),
        ];
    }

    public Piece Root { get; }

    /// <summary>All of it, to be tilted.</summary>
    public Piece Body { get; }

    public Holder BackSeat { get; }

    public Holder MiddleSeat { get; }

    public Holder PilotSeat { get; }

    public ActionGameObjectAnimator BackDoor { get; }

    public ActionGameObjectAnimator FrontDoor { get; }

    /// <summary>The white pictures that take its colour.</summary>
    public SpriteRenderer[] Paint => [.. _paint];

    /// <summary>The designs to choose from, as many as the model on the desk has.</summary>
    public HelicopterStickers[] Stickers { get; }

    /// <summary>Adds its rotors, which turn while the switch is on.</summary>
    public void TurnsRotors(Switch engine)
    {
        const float FRAME = 0.05f; // seconds

        Piece tail = Body.Put(TailRotorStill, -474, -318);
        Piece tailTurns = Body.Put(TailRotor1, -474, -318);
        Piece rotor = Body.Put(RotorStill, -28, -408);
        Piece rotorTurns = Body.Put(Rotor1, -28, -408);
        engine.Hides(tail).Shows(tailTurns).Flickers(tailTurns, FRAME, TailRotor1, TailRotor2, TailRotor3)
            .Hides(rotor).Shows(rotorTurns).Flickers(rotorTurns, FRAME, Rotor1, Rotor2, Rotor3);
    }

    // Below its window it takes fingers; through that they reach who sits behind it.
    private (ActionGameObjectAnimator Door, Piece OnShut, Piece OnOpen) AddDoor(
        string name, float shutX, float openX, Picture shutPaint, Picture shut, Picture openPaint, Picture open)
    {
        Piece door = Body.Thing(name);
        Piece closed = door.Thing("Shut");
        Piece ajar = door.Thing("Open");
        Painted(closed.Put(shutPaint));
        Painted(ajar.Put(openPaint));
        Piece onShut = closed.Layers(shut).Put(StickerStarDoorBackClosed, shutX, SHUT);
        Piece onOpen = ajar.Layers(open).Put(StickerStarDoorBackOpen, openX, OPEN);
        closed.TouchArea(shutX, -112, 140, 124);
        ajar.TouchArea(openX, -190, 70, 300);
        door.SwingsThrough(closed, ajar);
        return (door.GameObject.GetRequiredComponent<ActionGameObjectAnimator>(), onShut, onOpen);
    }

    private void Painted(Piece part) => _paint.Add(part.Renderer);
}
