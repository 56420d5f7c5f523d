namespace Framework.Custom;

/// <summary>Shows how much has been paid into the machine that these digits are on. It has no saved form.</summary>
public class VendingCreditDisplay : Behaviour
{
    private VendingMachineNew _machine = null!;
    private int? _shown;

    protected override void Start() => _machine = GetComponentAbove<VendingMachineNew>()!;

    protected override void Update(float seconds)
    {
        if (_shown == _machine.machineCredit) return; // at rest it makes no new text
        _shown = _machine.machineCredit;
        GetRequiredComponent<TextMesh>().Text = _machine.MachineCredit;
    }
}
