using Content.Shops;
using Framework.Custom.SeaportStation;
using static Content.Pictures.Station;

namespace Content.Railway;

/// <summary>
/// A scanner for luggage. A belt carries a bag through it, and its screen shows what is inside. A cactus, a skunk, a crab or anything
/// of metal sets off the siren.
/// </summary>
public static class LuggageScanners
{
    public static readonly Asset<KeyTag> CactusKind = Tags.DefineKind("Forbidden cactus");
    public static readonly Asset<KeyTag> SkunkKind = Tags.DefineKind("Forbidden skunk");
    public static readonly Asset<KeyTag> CrabKind = Tags.DefineKind("Forbidden crab");

    private const float BELT_Y = -104; // pixels
    private const float BELT_END = 190; // pixels from the middle of the scanner to where the tray stops, on either side

    /// <summary>Adds a scanner, which is 534 pixels wide and 393 high.</summary>
    /// <returns>The tray on the belt, for a bag.</returns>
    public static Holder AddLuggageScanner(this Stage room, float x, float y)
    {
        Piece machine = room.Stand("Luggage scanner", x, y, shadow: 275).Layers(ScannerBack);
        machine.Shelf(left: -80, right: 78, y: -390);
        Piece belt = machine.Thing("Belt", -BELT_END, BELT_Y).Layers(ScannerTray);
        Holder tray = new Holder(
            belt.Thing("Tray", 0, -4), Board.Box(0, -50, width: 150, height: 180),
            SocketTagValues.SHELF, SocketTagValues.AREA_CHARACTER_STANDING, SocketTagValues.AREA_PET_SITTING).ByTheFoot().TakesByPivot();
        machine.Put(ScannerFront).Knocks(Sounds.Tap.Metal);
        Piece screen = machine.Thing("Screen", 0, -340).Glowing(0.7f);
        Piece screenPicture = screen.Put(ScannerScreenDefault);

        ActionSpriteAnimator flashes = machine.AddSiren();
        ItemScanner scanner = machine.Add<ItemScanner>();
        scanner.bagSocket = tray.Socket;
        scanner.alarmLights = flashes.GameObject;
        scanner.alarmSound = Sounds.Vehicle.Siren;
        scanner.initialPositionX = Board.Units(-BELT_END);
        scanner.scanedPositionX = Board.Units(BELT_END);
        scanner.screenSpriteRenderer = screenPicture.Renderer;
        scanner.SetUpScreens();
        scanner.leftButton = scanner.AddButton(machine, ScannerButtonLeftOn, ScannerButtonLeftOff, -66);
        scanner.scanButton = scanner.AddButton(machine, ScannerButtonScanOn, ScannerButtonScanOff, 0);
        scanner.rightButton = scanner.AddButton(machine, ScannerButtonRightOn, ScannerButtonRightOff, 66);
        return tray;
    }

    /// <returns>The lights that flash at an alarm.</returns>
    private static ActionSpriteAnimator AddSiren(this Piece machine)
    {
        Piece siren = machine.Thing("Siren", 108, -276);
        siren.Put(SirenRedOff);
        ActionSpriteAnimator flashes =
            siren.Thing("Flashes").Glowing().AddFilm(secondsEach: 0.15f, SirenRedOff, SirenRed1, SirenRed2).Looping();
        siren.RingsAtTouch();
        return flashes;
    }

    private static void SetUpScreens(this ItemScanner scanner)
    {
        scanner.defaultScreenSprite = ScannerScreenDefault;
        scanner.approvedScreenSprite = ScannerScreenApproved;
        scanner.prohibitedScreenSprite = ScannerScreenProhibited;
        scanner.prohibitedKeytags =
        [
            new() { keyTag = CactusKind, sprite = ScannerScreenCactus },
            new() { keyTag = SkunkKind, sprite = ScannerScreenSkunk },
            new() { keyTag = CrabKind, sprite = ScannerScreenCrab },
        ];
        scanner.prohibitedDropSounds = [SoundManager.DefaultDropSounds.Metal];
    }

    /// <summary>Adds a button, which is grey while the scanner has put it to sleep.</summary>
    private static Clickable AddButton(this ItemScanner scanner, Piece machine, Picture awake, Picture asleep, float x)
    {
        const float LOOKS_AFTER = 0.05f; // seconds

        Piece button = machine.Thing(awake.Value.Name, x, -50);
        Piece grey = button.Put(asleep);
        Piece lit = button.Put(awake);
        Clickable clickable = button.TouchArea(0, 0, width: 66, height: 80).Clickable;
        button.Pressed().Wobbles().Sounds(Sounds.Switch.Button).CountsAsTap();

        ActionConditions look = button.Add<ActionConditions>();
        FlagQuestion isAwake = When.Member((Clickable it) => it.IsEnabled).OfSource;
        GameObject on = lit.GameObject;
        GameObject off = grey.Hidden().GameObject;
        look.AddCase(isAwake.Yes).executeEvents!.WireSet(() => on.IsActiveSelf, true).WireSet(() => off.IsActiveSelf, false);
        look.AddCase(isAwake.No).executeEvents!.WireSet(() => on.IsActiveSelf, false).WireSet(() => off.IsActiveSelf, true);

        // The scanner wakes its buttons, or puts them to sleep, just after one of these events.
        FrameworkEvent[] changes =
        [
            scanner.LeftButtonPressed, scanner.RightButtonPressed, scanner.CheckButtonPressed, scanner.ItemAddedToSocket,
            scanner.ResetProperties,
        ];
        foreach (FrameworkEvent change in changes) button.When(change).After(LOOKS_AFTER).Does(look.Execute);
        return clickable;
    }
}
