namespace Framework.Custom;

/// <summary>
/// A socket in which a horse is washed. It mirrors the horse's particles, such as flying foam, for as long as the horse stands there.
/// </summary>
public class CorvelleThreeHorseShampoo : Prop
{
    private const float MIRRORED = -1;
    private const float NORMAL = 1;

    protected override void Start()
    {
        Socket socket = GetComponent<Socket>()!;
        if (socket.Count > 0) ScaleParticles(socket, MIRRORED);
        WhenReceived(socket, horse => ScaleParticles(horse, MIRRORED));
        WhenRemoved(socket, horse => ScaleParticles(horse, NORMAL));
    }

    private static void ScaleParticles(Component owner, float scaleX) =>
        owner.GetComponentBelow<ParticleSystem>(includeInactive: true)?.Transform.LocalScale = new Vector3(scaleX, 1, 1);
}
