using Framework.Extensions.Pets;

namespace Framework.Extensions;

public enum FacingDirection { Left = 0, Right = 1 }

/// <summary>Lets every pet in a socket look the same way.</summary>
[Saved]
public class SocketPetFlipper : Prop
{
    public Socket? petSocket; // by default, the one on its object
    public FacingDirection desiredFacingDirection;

    protected override void Start()
    {
        if (petSocket == null) petSocket = GetComponent<Socket>();
        WhenReceived(petSocket, Turn);
        foreach (SocketHandlerBase pet in petSocket?.Elements ?? []) Turn(pet); // sockets are furnished before all else starts
    }

    private void Turn(SocketHandlerBase item)
    {
        if (item.OrNone()?.GetComponent<Pet>()?.GetPetMovementBehaviour() is not PetLeftRightMovementBehaviour legs) return;
        if (desiredFacingDirection == FacingDirection.Right) legs.FlipRight();
        else legs.FlipLeft();
    }
}
