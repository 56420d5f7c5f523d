using static Content.Pictures.Salon;

namespace Content.Beauty;

/// <summary>
/// A robot that paints faces, and a chair in front of it. On its screen, a child chooses what it paints: a fox, a hero's mask, hearts and
/// more.
/// </summary>
public static class FacePainters
{
    // Pixels from the middle between the chair and the robot.
    private const float CHAIR_X = -150;
    private const float FACE_Y = -232; // of the person in the chair
    private const float ROBOT_X = 120;
    private const float SHOULDER_X = ROBOT_X - 112;
    private const float SHOULDER_Y = -230;

    private const float RESTING_ARM_ANGLE = 74; // degrees: the arm is drawn as it paints, and is turned by this while it rests
    private const float BUTTON_SPACING = 74; // pixels

    private static readonly Picture[] _pictures =
        [StickerFox, StickerStar, StickerHero, StickerRabbit, StickerHearts, StickerRainbow, StickerLadybird, StickerFlowers];

    private static readonly Asset<KeyTag> _kind = Tags.DefineKind("Face sticker");

    private static readonly Asset<GameObject> _sticker = Toy.Template("Face sticker", () => Toy.FromPicture(StickerStar, Stuff.Paper)
        .FitsInto(SocketTagValues.CHARACTER_FACE).KeptOutOf(Figure.HandTags).OfKind(_kind).SoundsWhenTapped(Sounds.Magic.Sparkle)
        .WashesOff().VanishesLater());

    /// <summary>Adds a robot and its chair. The position is the middle between them.</summary>
    /// <returns>The seat of the chair.</returns>
    public static Holder AddFacePainter(this Stage room, float x, float y)
    {
        Piece painter = room.AddFurniture("Face painter", x, y, shadowRadius: 250);
        Piece robot = painter.AddGroup("Robot", ROBOT_X).Layers(StickerMachine);
        Piece sleepingEyes = robot.Put(StickerMachineEyesClosed);
        Piece wakingEyes = robot.AddGroup("Awake");
        Piece curiousEyes = wakingEyes.Put(StickerMachineEyesOpen);
        Piece happyEyes = wakingEyes.Put(StickerMachineEyesHappy);
        robot.WobblesWhenPressed(Sounds.Toy.Robot);
        painter.AddShelf(ROBOT_X - 60, ROBOT_X + 60, y: -436); // the robot's head

        FaceStickerMachine machine = painter.Add<FaceStickerMachine>();
        machine.faceMaskPrefab = _sticker.Value;
        machine.stickers = Array.ConvertAll(_pictures, picture => new FaceSticker
        {
            sprite = picture,

            // The faces of grown-ups are a little lower in their heads.
            adultOffset = Board.Offset(0, -2),
            childOffset = Board.Offset(0, 1),
        });
        machine.AddScreen(painter);
        machine.previousSticker = painter.AddButton(ArrowLeft, ArrowLeftPressed, ROBOT_X - BUTTON_SPACING);
        machine.startStickerMachine = painter.AddButton(StickerStart, StickerStartPressed, ROBOT_X);
        machine.nextSticker = painter.AddButton(ArrowRight, ArrowRightPressed, ROBOT_X + BUTTON_SPACING);

        Holder seat = painter.AddSalonChair(SalonChairs.ChairColor.Aqua, CHAIR_X);
        machine.chairSocket = seat.Socket;
        Switch isPainting = painter.AddSwitch().Hides(curiousEyes).Shows(happyEyes).Loops(Sounds.Studio.Brush);
        machine.AddArm(painter, isPainting);
        Switch isAwake = painter.AddSwitch().Hides(sleepingEyes).Shows(wakingEyes);
        seat.TurnsOnWhileFull(isAwake);
        return seat;
    }

    /// <summary>Adds the screen, and in front of it the picture that is chosen.</summary>
    private static void AddScreen(this FaceStickerMachine machine, Piece painter)
    {
        Piece screen = painter.AddGroup("Screen", ROBOT_X, -190).Glowing(amount: 0.6f);
        machine.screenOn = StickerScreenOn;
        machine.screenOff = StickerScreenOff;
        machine.backScreenRenderer = screen.Put(StickerScreenOff).Renderer;
        machine.frontScreenRenderer = screen.Put(StickerScreenOff, 0, 6).Renderer;
    }

    /// <summary>Adds the arm with its brush, and the stars that are seen on a face while it is painted.</summary>
    /// <param name="painting">A switch that is turned on while the robot paints.</param>
    private static void AddArm(this FaceStickerMachine machine, Piece painter, Switch painting)
    {
        Piece face = painter.AddGroup("Stars", CHAIR_X, FACE_Y);
        Piece stars = face.Put(StickerMachineWorking1);
        machine.spawnPosition = face.Transform;
        Piece arm = painter.Put(StickerMachineArm, SHOULDER_X, SHOULDER_Y).Turned(RESTING_ARM_ANGLE);
        painting.Tilts(arm, -RESTING_ARM_ANGLE) // back to how it is drawn, with the brush at the face
            .Shows(stars).Animates(stars, secondsEach: 0.15f, StickerMachineWorking1, StickerMachineWorking2);
        painter.When(machine.onMachineStart).TurnsOn(painting);
        painter.When(machine.onMachineEnd).TurnsOff(painting).Sounds(Sounds.Magic.Success);
    }

    private static Clickable AddButton(this Piece painter, Picture up, Picture down, float x) =>
        painter.AddButton(up, down, x, -62).Sounds(Sounds.Switch.Button).CountsAsTap().Owner.Clickable;
}
