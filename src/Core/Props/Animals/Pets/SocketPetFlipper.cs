using Framework.Extensions.Pets;

namespace Framework.Extensions;

public enum FacingDirection { Left = 0, Right = 1 }

/// <summary>Makes every pet that comes into a socket look the same way, such as out of a cat tree.</summary>
[Saved]
public class SocketPetFlipper : Prop
{
    public Socket? petSocket; // by default, the one on this object
    public FacingDirection desiredFacingDirection;

    protected override void Start()
    {
        if (petSocket == null) petSocket = GetComponent<Socket>();
        WhenReceived(petSocket, Turn);
        foreach (SocketHandlerBase pet in petSocket?.Elements ?? []) Turn(pet); // those that have been there from the beginning
    }

    private void Turn(SocketHandlerBase item)
    {
        Pet? pet = item.OrNone()?.GetComponent<Pet>();
        if (pet?.GetPetMovementBehaviour() is not PetLeftRightMovementBehaviour legs) return;
        if (desiredFacingDirection == FacingDirection.Right) legs.FlipRight();
        else legs.FlipLeft();
    }
}
