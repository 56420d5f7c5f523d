using static Content.Pictures.Studio;

namespace Content.Art;

/// <summary>
/// A copier. A child puts a drawing on its upright glass, and each press of the button puts a copy of the drawing into the tray.
/// </summary>
public static class Copiers
{
    // Pixels from the middle of the copier's foot.
    private const float SHEET_X = -28;
    private const float GLASS_Y = -136;
    private const float TRAY_Y = -16;

    private const float COPYING_SECONDS = 1.1f;
    private const int TRAY_CAPACITY = 5;

    /// <summary>Adds a copier with its foot at this position. Its lid is open.</summary>
    /// <returns>The glass, so that a drawing can be put on it.</returns>
    public static Holder AddCopier(this Stage room, float x, float y)
    {
        Piece copier = room.AddFurniture("Copier", x, y, shadowRadius: 110).Layers(CopierBody).WobblesWhenPressed(Sounds.Tap.Plop);
        Holder glass = copier.AddSpot(SHEET_X, GLASS_Y, Papers.Copied);
        Piece light = copier.AddGroup("Light", SHEET_X - 26, -122).Glowing().Layers(CopierLight);
        Piece closedLid = copier.Put(CopierLidClosed);
        Piece openLid = copier.Put(CopierLidOpen);
        Switch lid = copier.AddSwitch(isOn: true).FlippedBy(closedLid, openLid).Opens(closedLid, openLid, DoorSounds.Cupboard);
        Holder tray = copier.AddContainer(SHEET_X, TRAY_Y, width: 110, reachAbove: 70).TakesOnly(Papers.Copied).Capacity(TRAY_CAPACITY)
            .DropsOldestWhenFull()
            .ReceivesWithSound(Sounds.Handling.Snap);
        copier.Put(CopierTray);
        copier.AddShelf(left: -100, right: 100, y: -266);

        // The button shuts the lid, if it is open, and lets the light pass below it. The copy is made when the light is through.
        Xerox xerox = copier.AddXerox(glass, tray);
        Switch copying = copier.AddSwitch();
        copying.AddButton(CopierButton, CopierButtonPressed, 66, -140).TurnsOn(copying);
        ActionConditions shutLid = lid.AddIdempotentAction();
        copying.TurnedOn.Does(shutLid.Revert).Sounds(Sounds.PictureMachine.Copier)
            .ShowsBriefly(light, COPYING_SECONDS).Hops(light, height: 0, sideways: 52, seconds: COPYING_SECONDS);
        copying.TurnsOffAfter(COPYING_SECONDS).Does(xerox.CopyObject);
        return glass;
    }

    /// <summary>Adds the component that copies what is on the glass into the tray.</summary>
    private static Xerox AddXerox(this Piece copier, Holder glass, Holder tray)
    {
        Xerox xerox = copier.Add<Xerox>();
        SimpleSpawner spawner = copier.Add<SimpleSpawner>();
        spawner.spawnTransform = tray.Transform;
        spawner.onlySpawnInEmptyTransforms = false;
        spawner.beginFallAfter = false;
        spawner.spawnTimeLimit = COPYING_SECONDS / 2; // the least seconds between two copies, which are further apart anyway
        spawner.destroyAfterSeconds = Supplies.COPY_LIFETIME_SECONDS;
        xerox.spawner = spawner;
        xerox.socket = glass.Socket;
        xerox.spawnInSocket = tray.Socket;
        return xerox;
    }
}
