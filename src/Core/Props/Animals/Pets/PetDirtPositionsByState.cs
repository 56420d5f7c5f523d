namespace Framework.Extensions.Pets;

/// <summary>Where a pet's dirt is while the pet is in one state.</summary>
[Saved]
public class PetDirtPositionsByState
{
    public StateType petState;
    public DirtGameObjects[] dirtGameObjects = [];

    [Saved]
    public struct DirtGameObjects
    {
        public GameObject? gameObject;
        public Vector2 localPosition;
        public float localRotation; // degrees
    }
}
