using Content.Pirates;
using static Content.Pictures.GhostRoom;

namespace Content;

/// <summary>The cabin of the shy ghosts, who like to play hide and seek.</summary>
public sealed class GhostRoom : Place
{
    public static readonly PlaceDefinition Definition = new GhostRoom().Define();

    public const float CEILING_Y = 66;
    public const float GHOST_WINDOWS_X = 1450; // the middle of three windows, through which ghosts look in

    public override float Width => 3844;

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Wood;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.Ghost.Day, Sounds.Ghost.Night);

    public override Doorway[] Doorways =>
    [
        new(ShipCabin.Definition, 146, 550, door => door.Layers(DoorView, DoorClosed, DoorFrame)) { ArrowHeight = 398 },
    ];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddFullWidthStrips(Wall, Floor);
        scenery.PutAlong(Rib, [268, 726, 1160, 1758, 2290, 2756, 3190, 3690], Board.FLOOR_Y);
        scenery.AddOrnament(CobwebLeft, 290, CEILING_Y).Tapped().Shakes(degrees: 3).Sounds(Sounds.Ghost.Bones).Puffs(Puff.Dust, 60, 60);
        scenery.AddOrnament(CobwebRight, Width, CEILING_Y).Tapped().Shakes(degrees: 3).Sounds(Sounds.Ghost.Bones).Puffs(Puff.Dust, -60, 60);
        scenery.AddGhostRoomPortholeViews();
        scenery.AddHauntingCurtain(940, 196, left: 420, right: 1560);
        scenery.AddGhostWindows(GHOST_WINDOWS_X, 186);
    }

    protected override void Furnish(Stage room)
    {
        room.AddHauntedFurniture();
        room.AddHauntedWalls();
        room.AddHauntedMusic();
        room.AddHauntedLights();
        room.AddHauntedToys();
        room.AddVisitors();
    }
}
