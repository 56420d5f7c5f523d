using Framework.Extensions.Pets;

namespace Content.Animals;

/// <summary>
/// The spots of dirt on a pet, which are hidden until it gets dirty. One is on the head, and follows it in every move. The others are on
/// the trunk.
/// </summary>
internal sealed class PetDirt
{
    private const string SPOT_ON_HEAD = "dirt-3"; // of all species
    private const int TRUNK_DIRT_ORDER = -1; // just behind the neck, and in front of what is behind the neck: see PetPoses.OrderOf

    private readonly PetPoses _poses;
    private readonly Dictionary<string, GameObject> _spots = [];

    public PetDirt(PetPoses poses, Piece head, Piece trunk)
    {
        _poses = poses;
        foreach (PetPoses.Part spot in poses.DirtIn(StateType.Standing)) // the same spots as in all other states
        {
            bool isOnHead = spot.Name == SPOT_ON_HEAD;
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
        dirtGameObjects = [.. _poses.DirtIn(state).Select(spot => PlaceOf(spot, keyFrame))],
    };

    /// <summary>Converts the place of a spot on the pet to its place on the head or the trunk.</summary>
    private PetDirtPositionsByState.DirtGameObjects PlaceOf(PetPoses.Part spot, PetPoses.Part[] keyFrame)
    {
        PetPoses.Part owner = spot.Name == SPOT_ON_HEAD ? PetRig.FindHead(keyFrame) : PetRig.FindTrunk(keyFrame);
        PetPoses.Part attached = spot.SeenFrom(owner);
        return new()
        {
            gameObject = _spots[spot.Name],
            localPosition = attached.Position,
            localRotation = -attached.Angle, // counter-clockwise
        };
    }
}
