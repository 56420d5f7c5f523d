namespace Framework.Custom;

/// <summary>
/// Digits on a vending machine that show how much has been paid. This component is added anew at each visit, and never saved.
/// </summary>
public class VendingCreditDisplay : Behaviour
{
    private VendingMachineNew _machine = null!;
    private int? _shownCredit; // null before the first frame

    protected override void Start() => _machine = GetComponentAbove<VendingMachineNew>()!;

    protected override void Update(float seconds)
    {
        // A new text is only made if the number has changed, because that allocates memory.
        if (_shownCredit == _machine.machineCredit) return;
        _shownCredit = _machine.machineCredit;
        GetRequiredComponent<TextMesh>().Text = _machine.MachineCredit;
    }
}
