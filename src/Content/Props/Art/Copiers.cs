using static Content.Pictures.Studio;

namespace Content.Art;

/// <summary>A copier: a sheet lies on its upright glass, and each press of the button puts one like it into the tray.</summary>
public static class Copiers
{
    private const float SHEET = -28; // pixels
    private const float GLASS = -136; // pixels
    private const float TRAY = -16; // pixels
    private const float COPIES_IN = 1.1f; // seconds
    private const int TRAY_HOLDS = 5;

    /// <returns>Its glass.</returns>
    public static Holder AddCopier(this Stage room, float x, float y)
    {
        Piece copier = room.Stand("Copier", x, y, shadow: 110).Layers(CopierBody).Answers(Sounds.Tap.Plop);
        Holder glass = copier.Spot(SHEET, GLASS, Papers.Copied);
        Piece light = copier.Thing("Light", SHEET - 26, -122).Glowing().Layers(CopierLight);
        Piece shut = copier.Put(CopierLidClosed);
        Piece open = copier.Put(CopierLidOpen);
        Switch lid = copier.Switch(isOn: true).FlippedBy(shut, open).Opens(shut, open, DoorSounds.Cupboard);
        Holder tray = copier.Container(SHEET, TRAY, width: 110, reach: 70).Taking(Papers.Copied).Capacity(TRAY_HOLDS).Swapping()
            .Sounding(Sounds.Handle.Snap);
        copier.Put(CopierTray);
        copier.Shelf(-100, 100, -266);

        Xerox works = copier.Add<Xerox>();
        SimpleSpawner spawner = copier.Add<SimpleSpawner>();
        spawner.spawnTransform = tray.Transform;
        spawner.onlySpawnInEmptyTransforms = false;
        spawner.beginFallAfter = false;
        spawner.spawnTimeLimit = COPIES_IN / 2;
        spawner.destroyAfterSeconds = Supplies.COPIES_LAST;
        works.spawner = spawner;
        works.socket = glass.Socket;
        works.spawnInSocket = tray.Socket;

        Switch copying = copier.Switch();
        copying.Button(CopierButton, CopierButtonPressed, 66, -140).TurnsOn(copying);
        copying.TurnedOn.Does(lid.OnlyChanges().Revert).Sounds(Sounds.Pictures.Copier)
            .Flashes(light, COPIES_IN).Hops(light, height: 0, sideways: 52, seconds: COPIES_IN);
        copying.Lasts(COPIES_IN).Does(works.CopyObject);
        return glass;
    }
}
