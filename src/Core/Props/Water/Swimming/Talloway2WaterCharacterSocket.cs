using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// Seats a person in the water. Saved events call <see cref="TryToSetCharacterInSocket"/> when any part of a person, such as a hand,
/// touches a trigger there.
/// </summary>
[Saved]
public class Talloway2WaterCharacterSocket : Behaviour
{
    public Socket socket = null!; // the seat

    /// <summary>Finds the whole person to whom a part belongs.</summary>
    /// <returns>Null if the part belongs to a thing.</returns>
    public GameObject? GetCharacterGameObject(GameObject part) => part.GetComponentAbove<CharacterController>()?.GameObject;

    /// <summary>Seats the person to whom a part belongs, unless a finger carries them.</summary>
    public void TryToSetCharacterInSocket(GameObject part)
    {
        if (GetCharacterGameObject(part) is not { } person) return;

        // A finger takes whatever it carries out of the physics.
        bool isCarried = person.GetComponent<Rigidbody2D>() is not { IsSimulated: true };
        if (!isCarried) socket.TryToReceive(person.GetComponent<DraggableSocketHandler>());
    }
}
