using Content.Shops;
using Framework.Custom.SeaportStation;
using static Content.Pictures.Station;

namespace Content.Railway;

/// <summary>
/// A scanner for luggage. A belt carries a bag into it, and its screen shows whether anything forbidden is in the bag. A cactus, a skunk, a
/// crab or anything of metal sets off the siren.
/// </summary>
public static class LuggageScanners
{
    // These kinds mark the toys for which the scanner looks. Things of metal need no mark: the scanner finds out how a thing sounds when it
    // lands.
    public static readonly Asset<KeyTag> CactusKind = Tags.DefineKind("Forbidden cactus");
    public static readonly Asset<KeyTag> SkunkKind = Tags.DefineKind("Forbidden skunk");
    public static readonly Asset<KeyTag> CrabKind = Tags.DefineKind("Forbidden crab");

    // Pixels from the scanner's foot.
    private const float BELT_Y = -104;
    private const float STOP_X = 190; // where the tray stops beside the scanner: a bag is put on at the left, and comes out at the right
    private const float TOP_Y = -390;

    /// <summary>Adds the scanner by the middle of its foot.</summary>
    /// <returns>The holder for a bag, which is the tray on the belt.</returns>
    public static Holder AddLuggageScanner(this Stage room, float x, float y)
    {
        Piece machine = room.AddFurniture("Luggage scanner", x, y, shadowRadius: 275).Layers(ScannerBack);
        machine.AddShelf(left: -80, right: 78, TOP_Y);
        Piece belt = machine.AddGroup("Belt", -STOP_X, BELT_Y).Layers(ScannerTray);
        Holder tray = new Holder(
            belt.AddGroup("Tray", 0, -4), Board.Box(0, -50, width: 150, height: 180),
            SocketTagValues.SHELF, SocketTagValues.AREA_CHARACTER_STANDING, SocketTagValues.AREA_PET_SITTING)
            .HoldsByTheFoot().RequiresExactAim();
        machine.Put(ScannerFront).WobblesWhenTapped(Sounds.Tap.Metal);
        Piece screen = machine.AddGroup("Screen", 0, -340).Glowing(amount: 0.7f);
        Piece screenPicture = screen.Put(ScannerScreenDefault);

        ActionSpriteAnimator flashes = machine.AddSiren();
        ItemScanner scanner = machine.Add<ItemScanner>();
        scanner.bagSocket = tray.Socket;
        scanner.alarmLights = flashes.GameObject;
        scanner.alarmSound = Sounds.Vehicle.Siren;
        scanner.initialPositionX = Board.Units(-STOP_X);
        scanner.scanedPositionX = Board.Units(STOP_X); // the misspelt name is saved
        scanner.screenSpriteRenderer = screenPicture.Renderer;
        scanner.ChooseScreens();
        scanner.leftButton = machine.AddButton(scanner, ScannerButtonLeftOn, ScannerButtonLeftOff, -66);
        scanner.scanButton = machine.AddButton(scanner, ScannerButtonScanOn, ScannerButtonScanOff, 0);
        scanner.rightButton = machine.AddButton(scanner, ScannerButtonRightOn, ScannerButtonRightOff, 66);
        return tray;
    }

    /// <summary>Adds the siren beside the screen. A touch makes it sound for a moment, without an alarm.</summary>
    /// <returns>The lights that flash at an alarm.</returns>
    private static ActionSpriteAnimator AddSiren(this Piece machine)
    {
        Piece siren = machine.AddGroup("Siren", 108, -276);
        siren.Put(SirenRedOff);

        // At the end of an alarm, the first picture stays.
        ActionSpriteAnimator flashes =
            siren.AddGroup("Flashes").Glowing().AddAnimatedPicture(secondsEach: 0.15f, SirenRedOff, SirenRed1, SirenRed2).Looping();
        siren.RingsAtTouch();
        return flashes;
    }

    /// <summary>Sets what is forbidden, and what the screen shows for it.</summary>
    private static void ChooseScreens(this ItemScanner scanner)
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
        scanner.prohibitedDropSounds = [SoundManager.DefaultDropSounds.Metal]; // whatever lands with this sound is forbidden as well
    }

    /// <summary>Adds a button, which is lit while the scanner has enabled it, and grey while the scanner has disabled it.</summary>
    private static Clickable AddButton(this Piece machine, ItemScanner scanner, Picture litLook, Picture greyLook, float x)
    {
        Piece button = machine.AddGroup(litLook.Value.Name, x, -50);
        Piece grey = button.Put(greyLook);
        Piece lit = button.Put(litLook);
        Clickable clickable = button.TouchArea(0, 0, width: 66, height: 80).Clickable;
        button.Pressed().Wobbles().Sounds(Sounds.Switch.Button).CountsAsTap();

        scanner.UpdateAfterEachEvent(button, AddLookUpdate(button, lit, grey));
        return clickable;
    }

    /// <summary>Adds an action that shows the button's lit look if the button is enabled, and otherwise its grey one.</summary>
    private static ActionConditions AddLookUpdate(Piece button, Piece lit, Piece grey)
    {
        ActionConditions update = button.Add<ActionConditions>();
        FlagQuestion isEnabled = When.Member((Clickable it) => it.IsEnabled).OfSource;
        GameObject on = lit.GameObject;
        GameObject off = grey.Hidden().GameObject;
        ShowsLit(isEnabled.Yes, true);
        ShowsLit(isEnabled.No, false);
        return update;

        void ShowsLit(RawConditions.Block condition, bool isLit) =>
            update.AddCase(condition).executeEvents.WireSet(() => on.IsActiveSelf, isLit).WireSet(() => off.IsActiveSelf, !isLit);
    }

    /// <summary>
    /// Updates the look of a button after everything that can enable or disable it. A button has no event that tells when it is enabled, so
    /// each event after which <see cref="ItemScanner"/> does so must be listed here.
    /// </summary>
    private static void UpdateAfterEachEvent(this ItemScanner scanner, Piece button, ActionConditions update)
    {
        const float DELAY = 0.05f; // seconds: some events are raised before the scanner changes its buttons

        FrameworkEvent[] scannerEvents =
        [
            scanner.LeftButtonPressed, scanner.RightButtonPressed, scanner.CheckButtonPressed, scanner.ItemAddedToSocket,
            scanner.ResetProperties,
        ];
        foreach (FrameworkEvent raised in scannerEvents) button.When(raised).After(DELAY).Does(update.Execute);
    }
}
