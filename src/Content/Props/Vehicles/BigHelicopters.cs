using static Content.Pictures.Roof;

namespace Content.Vehicles;

/// <summary>
/// The big helicopter of a <see cref="Helipads">helipad</see>: its pictures, three seats and two doors. The desk of the helipad flies it,
/// and gives it other colours and stickers.
/// </summary>
internal sealed class BigHelicopter
{
    // Pixels from the middle of the ground under the helicopter.
    private const float SEAT_Y = -128;
    private const float SHUT_DOOR_STICKER_Y = -116;
    private const float OPEN_DOOR_STICKER_Y = -108;

    /// <summary>The stickers from which the child can choose.</summary>
    private static readonly StickerDesign[] _designs =
    [
        new(StickerStarMini, StickerStarBody, StickerStarDoorBackClosed, StickerStarDoorBackOpen, StickerStarDoorFrontClosed,
            StickerStarDoorFrontOpen),
        new(StickerFlowerMini, StickerFlowerBody, StickerFlowerDoorBackClosed, StickerFlowerDoorBackOpen, StickerFlowerDoorFrontClosed,
            StickerFlowerDoorFrontOpen),
        new(StickerHeartMini, StickerHeartBody, StickerHeartDoorBackClosed, StickerHeartDoorBackOpen, StickerHeartDoorFrontClosed,
            StickerHeartDoorFrontOpen),
        new(StickerRainbowMini, StickerRainbowBody, StickerRainbowDoorBackClosed, StickerRainbowDoorBackOpen, StickerRainbowDoorFrontClosed,
            StickerRainbowDoorFrontOpen),
    ];

    private readonly List<SpriteRenderer> _paint = [];

    /// <summary>
    /// Adds the helicopter's pictures, seats and doors to an empty part. They are drawn in this order, from back to front.
    /// </summary>
    /// <param name="root">The part that flies about.</param>
    public BigHelicopter(Piece root)
    {
        Root = root;
        Body = root.AddGroup("Body");
        Body.TouchArea(0, -200, width: 640, height: 330).WobblesWhenTapped(Sounds.Tap.Metal);
        Body.Layers(HelicopterBack);
        Piece cabin = Body.AddPassengerCabin();
        BackSeat = cabin.AddSeat(-208, SEAT_Y);
        MiddleSeat = cabin.AddSeat(2, SEAT_Y);
        PilotSeat = cabin.AddSeat(205, SEAT_Y);
        AddPaint(Body, HelicopterPaint);
        Body.Layers(HelicopterFront);
        Piece bodySticker = Body.Put(StickerStarBody, -346, -236);
        Body.AddHorn(300, -120, Sounds.Helicopter.Horn);

        Door back = AddDoor("Back door", shutX: -175, openX: -275,
            HelicopterDoorBackClosedPaint, HelicopterDoorBackClosed, HelicopterDoorBackOpenPaint, HelicopterDoorBackOpen);
        Door front = AddDoor("Front door", shutX: 2, openX: 99,
            HelicopterDoorFrontClosedPaint, HelicopterDoorFrontClosed, HelicopterDoorFrontOpenPaint, HelicopterDoorFrontOpen);
        BackDoor = back.Swing;
        FrontDoor = front.Swing;
        Stickers = [.. _designs.Select(design => NewStickers(design, bodySticker, back, front))];
    }

    /// <summary>The part that flies about, with everything in it.</summary>
    public Piece Root { get; }

    /// <summary>All pictures of the helicopter. This part tilts within the one that flies about.</summary>
    public Piece Body { get; }

    public Holder BackSeat { get; }

    public Holder MiddleSeat { get; }

    public Holder PilotSeat { get; }

    /// <summary>The action that opens and shuts the back door.</summary>
    public ActionGameObjectAnimator BackDoor { get; }

    /// <summary>The action that opens and shuts the front door.</summary>
    public ActionGameObjectAnimator FrontDoor { get; }

    /// <summary>The white pictures that take the colour of the helicopter.</summary>
    public SpriteRenderer[] Paint => [.. _paint];

    /// <summary>The small pictures of the stickers, for the model on the desk. They have the order of <see cref="Stickers"/>.</summary>
    public static Picture[] SmallStickers => [.. _designs.Select(design => design.OnModel)];

    /// <summary>The stickers to choose from.</summary>
    public HelicopterStickers[] Stickers { get; }

    /// <summary>Adds both rotors, which turn while the engine is on.</summary>
    public void AddRotors(Switch engine)
    {
        const float FRAME_SECONDS = 0.05f;

        Piece tailStill = Body.Put(TailRotorStill, -474, -318);
        Piece tailTurning = Body.Put(TailRotor1, -474, -318);
        Piece mainStill = Body.Put(RotorStill, -28, -408);
        Piece mainTurning = Body.Put(Rotor1, -28, -408);
        engine.Hides(tailStill).Shows(tailTurning).Animates(tailTurning, FRAME_SECONDS, TailRotor1, TailRotor2, TailRotor3)
            .Hides(mainStill).Shows(mainTurning).Animates(mainTurning, FRAME_SECONDS, Rotor1, Rotor2, Rotor3);
    }

    /// <summary>Describes a design for the desk: which five pictures it has, and where each of them belongs.</summary>
    private static HelicopterStickers NewStickers(StickerDesign design, Piece bodySticker, Door back, Door front) => new()
    {
        body = bodySticker.Renderer,
        bodySticker = design.Body,
        bodyPosition = bodySticker.Transform.LocalXY,
        backDoorClosed = back.ShutSticker.Renderer,
        backDoorClosedSticker = design.BackDoorShut,
        backDoorClosedPosition = back.ShutSticker.Transform.LocalXY,
        backDoorOpen = back.OpenSticker.Renderer,
        backDoorOpenSticker = design.BackDoorOpen,
        backDoorOpenPosition = back.OpenSticker.Transform.LocalXY,
        frontDoorClosed = front.ShutSticker.Renderer,
        frontDoorClosedSticker = design.FrontDoorShut,
        frontDoorClosedPosition = front.ShutSticker.Transform.LocalXY,
        frontDoorOpen = front.OpenSticker.Renderer,
        frontDoorOpenSticker = design.FrontDoorOpen,
        frontDoorOpenPosition = front.OpenSticker.Transform.LocalXY,
    };

    /// <summary>
    /// Adds a door, which opens and shuts at a touch. While it is shut, it takes touches only below its window, so that a finger reaches
    /// whoever sits behind it.
    /// </summary>
    /// <param name="shutX">The middle of the shut door.</param>
    /// <param name="openX">The middle of the open door.</param>
    private Door AddDoor(string name, float shutX, float openX, Picture shutPaint, Picture shutLook, Picture openPaint, Picture openLook)
    {
        Piece door = Body.AddGroup(name);
        Piece shut = door.AddGroup("Shut");
        Piece open = door.AddGroup("Open");
        AddPaint(shut, shutPaint);
        AddPaint(open, openPaint);

        // Any sticker will do here: PimpMyHelicopter replaces it by that of the chosen design.
        Piece shutSticker = shut.Layers(shutLook).Put(StickerStarDoorBackClosed, shutX, SHUT_DOOR_STICKER_Y);
        Piece openSticker = open.Layers(openLook).Put(StickerStarDoorBackOpen, openX, OPEN_DOOR_STICKER_Y);
        shut.TouchArea(shutX, -112, width: 140, height: 124);
        open.TouchArea(openX, -190, width: 70, height: 300);
        return new Door(door.SwingsThrough(shut, open), shutSticker, openSticker);
    }

    /// <summary>Adds a white picture that takes the colour of the helicopter.</summary>
    private void AddPaint(Piece part, Picture paint) => _paint.Add(part.Put(paint).Renderer);

    /// <summary>
    /// The pictures of one design: for the small model, for the body, and for each door while it is shut and while it is open.
    /// </summary>
    private sealed record StickerDesign(
        Picture OnModel, Picture Body, Picture BackDoorShut, Picture BackDoorOpen, Picture FrontDoorShut, Picture FrontDoorOpen);

    /// <param name="Swing">The action that opens and shuts the door.</param>
    private sealed record Door(ActionGameObjectAnimator Swing, Piece ShutSticker, Piece OpenSticker);
}
