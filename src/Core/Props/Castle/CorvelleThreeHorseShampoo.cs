namespace Framework.Custom;

/// <summary>
/// A socket in which a horse is washed. It mirrors the horse's particles, such as flying foam, for as long as the horse stands there.
/// </summary>
public class CorvelleThreeHorseShampoo : Prop
{
    protected override void Start()
    {
        Socket socket = GetComponent<Socket>()!;
        if (socket.Count > 0) SetMirrored(socket, true);
        WhenReceived(socket, horse => SetMirrored(horse, true));
        WhenRemoved(socket, horse => SetMirrored(horse, false));
    }

    /// <param name="place">The horse, or the socket with the horse in it.</param>
    private static void SetMirrored(Component place, bool isMirrored)
    {
        ParticleSystem? particles = place.GetComponentBelow<ParticleSystem>(includeInactive: true);
        particles?.Transform.LocalScale = new Vector3(isMirrored ? -1 : 1, 1, 1);
    }
}
