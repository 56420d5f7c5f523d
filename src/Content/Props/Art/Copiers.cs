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

    /// <returns>The glass, so that a drawing can be put on it.</returns>
    public static Holder AddCopier(this Stage room, float x, float y)
    {
        Piece copier = room.AddFurniture("Copier", x, y, shadowRadius: 110).Layers(CopierBody).WobblesWhenPressed(Sounds.Tap.Plop);
        Holder glass = copier.AddSpot(SHEET_X, GLASS_Y, Papers.Copied);
        Piece light = copier.AddGroup("Light", SHEET_X - 26, -122).Glowing().Layers(CopierLight);
        Piece shutLid = copier.Put(CopierLidClosed);
        Piece openLid = copier.Put(CopierLidOpen);
        Switch lid = copier.AddSwitch(isOn: true).FlippedBy(shutLid, openLid).Opens(shutLid, openLid, DoorSounds.Cupboard);
        Holder tray = copier.AddContainer(SHEET_X, TRAY_Y, width: 110, reachAbove: 70).TakesOnly(Papers.Copied).Capacity(TRAY_CAPACITY)
            .DropsOldestWhenFull()
            .ReceivesWithSound(Sounds.Handling.Snap);
        copier.Put(CopierTray);
        copier.AddShelf(left: -100, right: 100, y: -266);

        Xerox works = copier.AddWorks(glass, tray);
        Switch copying = copier.AddSwitch();
        copying.AddButton(CopierButton, CopierButtonPressed, 66, -140).TurnsOn(copying);
        copying.TurnedOn.Does(lid.AddIdempotentAction().Revert).Sounds(Sounds.Pictures.Copier)
            .ShowsBriefly(light, COPYING_SECONDS).Hops(light, height: 0, sideways: 52, seconds: COPYING_SECONDS);
        copying.TurnsOffAfter(COPYING_SECONDS).Does(works.CopyObject);
        return glass;
    }

    /// <summary>Adds the component that copies what is on the glass into the tray.</summary>
    private static Xerox AddWorks(this Piece copier, Holder glass, Holder tray)
    {
        Xerox works = copier.Add<Xerox>();
        SimpleSpawner spawner = copier.Add<SimpleSpawner>();
        spawner.spawnTransform = tray.Transform;
        spawner.onlySpawnInEmptyTransforms = false;
        spawner.beginFallAfter = false;
        spawner.spawnTimeLimit = COPYING_SECONDS / 2; // well before the next copy can be due
        spawner.destroyAfterSeconds = Supplies.COPIES_LAST;
        works.spawner = spawner;
        works.socket = glass.Socket;
        works.spawnInSocket = tray.Socket;
        return works;
    }
}
