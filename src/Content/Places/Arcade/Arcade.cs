using Content.Games;
using Content.Household;
using Content.Lights;
using Content.Ways;
using static Content.Pictures.Arcade;
using static Content.Pictures.Doors;

namespace Content;

/// <summary>The hall of games on the ground floor of the street's town house: each machine is a game, and many take a coin.</summary>
public sealed class Arcade : Place
{
    public static readonly PlaceDefinition Definition = new Arcade().Define();

    public override float Width => 5080; // from 4100 to 4640 there are only the stairs and the lift

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Carpet;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.Arcade.Day, Sounds.Arcade.Night);

    public override Doorway[] Doorways =>
    [
        new(Street.Definition, 300, 552, door => door.Layers(DoorClosed, DoorFrame)) { View = Pictures.Views.Pane },
        Stairways.Up(Club.Definition, 4210, StairsClubUpBack, StairsClubUpFront),
    ];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddFullWidthStrips(Wall, Floor);
        scenery.AddArcadeWindowView();
        float[] pennantXs = [430, 1200, 2282, 3524, 4850];
        foreach (float x in pennantXs) scenery.AddOrnament(Pennants, x, 26).Pressed().Swings(degrees: 4).Sounds(Sounds.Animal.Wings);
    }

    protected override void Furnish(Stage room)
    {
        room.AddCeilingLamps([734, 1790, 2850, 4060], switchX: 178, switchY: 382, looks: (CeilingLampOff, CeilingLampOn));

        room.AddTownHouseLift(Definition);
        room.AddArcadeMachines();
        room.AddPoolTable(1590, 622);
        room.AddBasketballMachine(2310, 606);
        room.AddAirHockey(3070, 618); // so far back that the blaster of the player beside it is drawn in front
        room.AddCabinets();
        room.AddArcadeToys();
        room.AddFunnyMirror(Pictures.Arcade.MirrorGlass, 4840, 604);
    }
}
