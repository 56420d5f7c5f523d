namespace Framework.Custom;

/// <summary>A place to wash a horse: what flies off it there, such as foam, flies to the other side.</summary>
public class CorvelleThreeHorseShampoo : Prop
{
    private Socket horseSocket = null!;

    protected override void Start()
    {
        horseSocket = GetComponent<Socket>()!;
        if (horseSocket.Count > 0) Turn(horseSocket, -1);
        WhenReceived(horseSocket, horse => Turn(horse, -1));
        WhenRemoved(horseSocket, horse => Turn(horse, 1));
    }

    private static void Turn(Component owner, float side) =>
        owner.GetComponentBelow<ParticleSystem>(includeInactive: true)?.Transform.LocalScale = new Vector3(side, 1, 1);
}
