using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A place in the water that seats whoever an event names, by any part of them.</summary>
[Saved]
public class Talloway2WaterCharacterSocket : Behaviour
{
    public Socket socket = null!;

    /// <summary>The whole person that it is, or is a part of.</summary>
    public GameObject? GetCharacterGameObject(GameObject part) => part.GetComponentAbove<CharacterController>()?.GameObject;

    /// <summary>Whoever is being carried stays in the finger.</summary>
    public void TryToSetCharacterInSocket(GameObject part)
    {
        if (GetCharacterGameObject(part) is not { } person) return;
        if (person.GetComponent<Rigidbody2D>() is { IsSimulated: true }) socket.TryToReceive(person.GetComponent<DraggableSocketHandler>());
    }
}
