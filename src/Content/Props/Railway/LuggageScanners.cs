using Content.Shops;
using Framework.Custom.SeaportStation;
using static Content.Pictures.Station;

namespace Content.Railway;

/// <summary>Luggage goes into it on a belt, and is seen through. A cactus, a skunk, a crab and metal set off its siren.</summary>
public static class LuggageScanners
{
    public static readonly Asset<KeyTag> Cactus = Tags.DefineKind("Forbidden cactus");
    public static readonly Asset<KeyTag> Skunk = Tags.DefineKind("Forbidden skunk");
    public static readonly Asset<KeyTag> Crab = Tags.DefineKind("Forbidden crab");

    private const float BELT = -104; // pixels
    private const float BELT_END = 190; // pixels
    private const float BUTTON = -50; // pixels
    private const float FLASH = 0.15f; // seconds
    private const float LOOKS_AFTER = 0.05f; // seconds

    /// <summary>It is 534 wide and 393 high.</summary>
    public static Holder AddLuggageScanner(this Stage room, float x, float y)
    {
        Piece machine = room.Stand("Luggage scanner", x, y, shadow: 275).Layers(ScannerBack);
        machine.Shelf(-80, 78, -390);
        Piece belt = machine.Thing("Belt", -BELT_END, BELT).Layers(ScannerTray);
        Holder tray = new Holder(belt.Thing("Tray", 0, -4), Board.Box(0, -50, 150, 180),
            SocketTagValues.SHELF, SocketTagValues.AREA_CHARACTER_STANDING, SocketTagValues.AREA_PET_SITTING).ByTheFoot().Choosy();
        machine.Put(ScannerFront).Knocks(Sounds.Tap.Metal);
        Piece screen = machine.Thing("Screen", 0, -340).Glowing(0.7f);
        Piece shown = screen.Put(ScannerScreenDefault);
        Piece siren = machine.Thing("Siren", 108, -276);
        siren.Put(SirenRedOff);
        ActionSpriteAnimator flashes =
            siren.Thing("Flashes").Glowing().AddFilm(FLASH, SirenRedOff, SirenRed1, SirenRed2).Looping();
        siren.RingsAtTouch();

        ItemScanner scanner = machine.Add<ItemScanner>();
        scanner.bagSocket = tray.Socket;
        scanner.alarmLights = flashes.GameObject;
        scanner.alarmSound = Sounds.Vehicle.Siren;
        scanner.initialPositionX = Board.Units(-BELT_END);
        scanner.scanedPositionX = Board.Units(BELT_END);
        scanner.screenSpriteRenderer = shown.Renderer;
        scanner.defaultScreenSprite = ScannerScreenDefault;
        scanner.approvedScreenSprite = ScannerScreenApproved;
        scanner.prohibitedScreenSprite = ScannerScreenProhibited;
        scanner.prohibitedKeytags =
        [
            new() { keyTag = Cactus, sprite = ScannerScreenCactus }, new() { keyTag = Skunk, sprite = ScannerScreenSkunk },
            new() { keyTag = Crab, sprite = ScannerScreenCrab },
        ];
        scanner.prohibitedDropSounds = [SoundManager.DefaultDropSounds.Metal];
        scanner.leftButton = scanner.AddButton(machine, ScannerButtonLeftOn, ScannerButtonLeftOff, -66);
        scanner.scanButton = scanner.AddButton(machine, ScannerButtonScanOn, ScannerButtonScanOff, 0);
        scanner.rightButton = scanner.AddButton(machine, ScannerButtonRightOn, ScannerButtonRightOff, 66);
        return tray;
    }

    // It is grey while it sleeps, which the scanner decides at each of its events.
    private static Clickable AddButton(this ItemScanner scanner, Piece machine, Picture awake, Picture asleep, float x)
    {
        Piece button = machine.Thing(awake.Value.Name, x, BUTTON);
        Piece grey = button.Put(asleep);
        Piece lit = button.Put(awake);
        Clickable press = button.TouchArea(0, 0, 66, 80).Clickable;
        button.Pressed().Wobbles().Sounds(Sounds.Switch.Button).CountsAsTap();
        ActionConditions look = button.Add<ActionConditions>();
        FlagQuestion isAwake = When.Member((Clickable it) => it.IsEnabled).OfSource;
        GameObject on = lit.GameObject;
        GameObject off = grey.Hidden().GameObject;
        look.AddCase(isAwake.Yes).executeEvents!.WireSet(() => on.IsActiveSelf, true).WireSet(() => off.IsActiveSelf, false);
        look.AddCase(isAwake.No).executeEvents!.WireSet(() => on.IsActiveSelf, false).WireSet(() => off.IsActiveSelf, true);
        foreach (FrameworkEvent change in (FrameworkEvent[])
            [scanner.LeftButtonPressed, scanner.RightButtonPressed, scanner.CheckButtonPressed, scanner.ItemAddedToSocket,
            scanner.ResetProperties])
            button.When(change).After(LOOKS_AFTER).Does(look.Execute);
        return press;
    }
}
