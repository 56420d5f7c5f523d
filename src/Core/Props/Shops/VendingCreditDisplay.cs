namespace Framework.Custom;

/// <summary>
/// Digits on a vending machine that show how much has been paid. This component is added anew at each visit, and never saved.
/// </summary>
public class VendingCreditDisplay : Behaviour
{
    private VendingMachineNew _machine = null!;
    private int? _shownCredit;

    protected override void Start() => _machine = GetComponentAbove<VendingMachineNew>()!;

    protected override void Update(float seconds)
    {
        if (_shownCredit == _machine.machineCredit) return; // making the same text in each frame would allocate memory
        _shownCredit = _machine.machineCredit;
        GetRequiredComponent<TextMesh>().Text = _machine.MachineCredit;
    }
}
