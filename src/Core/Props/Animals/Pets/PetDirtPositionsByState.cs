namespace Framework.Extensions.Pets;

/// <summary>Where the spots of dirt on a pet are while it is in one state, such as sitting.</summary>
[Saved]
public class PetDirtPositionsByState
{
    public StateType petState;
    public DirtGameObjects[] dirtGameObjects = [];

    /// <summary>One spot of dirt, which is the same object in all states, and where it moves in this state.</summary>
    [Saved]
    public struct DirtGameObjects
    {
        public GameObject? gameObject;
        public Vector2 localPosition;
        public float localRotation; // degrees
    }
}
