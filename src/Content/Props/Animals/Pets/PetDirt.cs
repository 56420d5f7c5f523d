using Framework.Extensions.Pets;

namespace Content.Animals;

/// <summary>
/// The spots of dirt on a pet, which are hidden until it gets dirty. One is on the head, and follows it in every move. The others are on
/// the trunk.
/// </summary>
internal sealed class PetDirt
{
    private const int TRUNK_DIRT_ORDER = -1; // in front of the legs, and behind the neck

    private readonly PetPoses _poses;
    private readonly string _spotOnHead;
    private readonly Dictionary<string, GameObject> _spots = [];

    public PetDirt(PetPoses poses, Piece head, Piece trunk)
    {
        _poses = poses;
        PetPoses.Part[] spots = poses.DirtIn("Standing");
        _spotOnHead = spots[0].Name;
        foreach (PetPoses.Part spot in spots)
        {
            bool isOnHead = spot.Name == _spotOnHead;
            Piece owner = isOnHead ? head : trunk;
            Piece dirt = owner.Put(Pictures.Named($"farm/{spot.Name}")).Hidden();
            if (!isOnHead) dirt.Renderer.SortingOrder = TRUNK_DIRT_ORDER;
            _spots[spot.Name] = dirt.GameObject;
        }
    }

    /// <summary>Tells where the spots are while the pet is in a state.</summary>
    /// <param name="keyFrame">Where the parts of the body are then.</param>
    public PetDirtPositionsByState LayOut(StateType state, PetPoses.Part[] keyFrame) => new()
    {
        petState = state,
        dirtGameObjects = [.. _poses.DirtIn($"{state}").Select(spot => PlaceOf(spot, keyFrame))],
    };

    private PetDirtPositionsByState.DirtGameObjects PlaceOf(PetPoses.Part spot, PetPoses.Part[] keyFrame)
    {
        PetPoses.Part owner = spot.Name == _spotOnHead ? PetRig.FindHead(keyFrame) : PetRig.FindTrunk(keyFrame);
        PetPoses.Part attached = spot.SeenFrom(owner);
        return new()
        {
            gameObject = _spots[spot.Name],
            localPosition = attached.Position,
            localRotation = -attached.Angle, // counter-clockwise
        };
    }
}
