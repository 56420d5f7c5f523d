using Content.Castle;
using static Content.Pictures.Ballroom;

namespace Content;

/// <summary>The castle's ballroom, with a band of animals and clothes for everybody.</summary>
public sealed class Ballroom : Place
{
    public static readonly PlaceDefinition Definition = new Ballroom().Define();

    private const float STAIRS_X = 280;
    private const float THRESHOLD_Y = 610;
    private const float DANCE_FLOOR_X = 1740;

    private static readonly float[] _windowXs = [1470, 2010, 3880];

    public override float Width => 4095;

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Tiles;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.Ballroom.Day, Sounds.Ballroom.Night);

    public override Doorway[] Doorways => [StairDoors.To(Fairground.Definition, STAIRS_X, THRESHOLD_Y)];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddFullWidthStrips(Wall, Pictures.Ballroom.Floor);
        scenery.AddBallroomWindows(_windowXs);
        scenery.PutAlong(Column, [20, 540, 1040, 1280, 2200, 2900, 3350, 3680], Board.FLOOR_Y);
    }

    protected override void Furnish(Stage room)
    {
        room.AddBallroomDrapes(_windowXs);
        room.AddBallroomWalls(STAIRS_X, chandelierX: DANCE_FLOOR_X);
        Holder[] seats = room.AddBallroomSeats();
        (Switch dancing, Holder[] places) = room.AddBallFloor(DANCE_FLOOR_X, 690);

        // The places on the dance floor and the clouds are counted from the left.
        places[1].AddPerson(BallroomPeople.Seraphina);
        places[3].AddPerson(BallroomPeople.Isolde);

        // Whoever sits beside the dance floor sways to the music.
        foreach (Holder seat in seats) dancing.Rocks(seat, degrees: 4, seconds: (float)Sounds.Ballroom.BEAT_SECONDS);

        Holder[] clouds = room.AddBallFlights(DANCE_FLOOR_X, buttonX: 2170, buttonY: 716);
        clouds[0].AddPerson(BallroomPeople.Evander);
        room.AddAnimalBand(2540, 640, dancing);
        room.AddConductor(2290, 712, dancing);
        room.AddBallClothes();
        room.AddBuffet(3874, 640, dancing);
        room.AddBallroomThings();
    }
}
