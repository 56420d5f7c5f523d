using static Content.Pictures.Salon;

namespace Content.Beauty;

/// <summary>A robot that paints faces: a fox, a hero's mask, hearts. Its screen shows what is next.</summary>
public static class FacePainters
{
    // From their middle.
    private const float CHAIR = -150;
    private const float ROBOT = 120;
    private const float FACE = -232;
    private const float SHOULDER_X = -112;
    private const float SHOULDER_Y = -230;
    private const float ARM_RESTS = 74;

    private static readonly Picture[] _pictures =
        [StickerFox, StickerStar, StickerHero, StickerRabbit, StickerHearts, StickerRainbow, StickerLadybird, StickerFlowers];

    private static readonly Asset<KeyTag> _kind = Tags.DefineKind("Face sticker");

    private static readonly Asset<GameObject> _sticker = Toy.Template("Face sticker", () => Toy.Loose(StickerStar, Stuff.Paper)
        .Tagged(SocketTagValues.CHARACTER_FACE).Untagged(Figure.Hands).OfKind(_kind).Says(Sounds.Magic.Sparkle)
        .WashesOff().VanishesLater());

    /// <summary>Adds one by the middle between its chair and itself, and gives its seat.</summary>
    public static Holder AddFacePainter(this Stage room, float x, float y)
    {
        Piece robot = room.Stand("Face painter", x, y, shadow: 250);
        Piece body = robot.Thing("Robot", ROBOT).Layers(StickerMachine);
        Piece asleep = body.Put(StickerMachineEyesClosed);
        Piece awake = body.Thing("Awake");
        Piece curious = awake.Put(StickerMachineEyesOpen);
        Piece happy = awake.Put(StickerMachineEyesHappy);
        body.Answers(Sounds.Toy.Robot);
        robot.Shelf(ROBOT - 60, ROBOT + 60, -436); // its head

        FaceStickerMachine works = robot.Add<FaceStickerMachine>();
        works.screenOn = StickerScreenOn;
        works.screenOff = StickerScreenOff;
        works.faceMaskPrefab = _sticker.Value;
        Piece screen = robot.Thing("Screen", ROBOT, -190).Glowing(0.6f);
        works.backScreenRenderer = screen.Put(StickerScreenOff).Renderer;
        works.frontScreenRenderer = screen.Put(StickerScreenOff, 0, 6).Renderer;
        works.stickers = Array.ConvertAll(_pictures, picture => new FaceSticker
        {
            sprite = picture,
            adultOffset = Board.Offset(0, -2),
            childOffset = Board.Offset(0, 1),
        });
        works.previousSticker = robot.PainterButton(ArrowLeft, ArrowLeftPressed, ROBOT - 74);
        works.startStickerMachine = robot.PainterButton(StickerStart, StickerStartPressed, ROBOT);
        works.nextSticker = robot.PainterButton(ArrowRight, ArrowRightPressed, ROBOT + 74);

        Holder seat = robot.SalonChair(SalonChairs.ChairColor.Aqua, CHAIR);
        works.chairSocket = seat.Socket;
        works.AddArm(robot, robot.Switch().Hides(curious).Shows(happy).Loops(Sounds.Studio.Brush));
        seat.TurnsOnWhileFull(robot.Switch().Hides(asleep).Shows(awake));
        return seat;
    }

    private static void AddArm(this FaceStickerMachine works, Piece robot, Switch painting)
    {
        Piece stars = robot.Thing("Stars", CHAIR, FACE);
        Piece some = stars.Put(StickerMachineWorking1);
        works.spawnPosition = stars.Transform;
        painting.Tilts(robot.Put(StickerMachineArm, ROBOT + SHOULDER_X, SHOULDER_Y).Turned(ARM_RESTS), -ARM_RESTS)
            .Shows(some).Flickers(some, 0.15f, StickerMachineWorking1, StickerMachineWorking2);
        robot.When(works.onMachineStart).TurnsOn(painting);
        robot.When(works.onMachineEnd).TurnsOff(painting).Sounds(Sounds.Magic.Success);
    }

    private static Clickable PainterButton(this Piece robot, Picture up, Picture down, float x) =>
        robot.Button(up, down, x, -62).Sounds(Sounds.Switch.Button).CountsAsTap().Owner.Clickable;
}
