namespace Framework.Custom;

/// <summary>
/// A place to wash a horse. It mirrors the horse's particles, such as flying foam, for as long as the horse stands there.
/// </summary>
public class CorvelleThreeHorseShampoo : Prop
{
    private const float MIRRORED = -1;
    private const float NORMAL = 1;

    protected override void Start()
    {
        Socket place = GetComponent<Socket>()!;
        if (place.Count > 0) ScaleParticles(place, MIRRORED);
        WhenReceived(place, horse => ScaleParticles(horse, MIRRORED));
        WhenRemoved(place, horse => ScaleParticles(horse, NORMAL));
    }

    private static void ScaleParticles(Component owner, float scaleX) =>
        owner.GetComponentBelow<ParticleSystem>(includeInactive: true)?.Transform.LocalScale = new Vector3(scaleX, 1, 1);
}
