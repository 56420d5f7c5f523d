namespace Framework.Actions;

/// <summary>Reckons with two numbers, or draws one, for wiring to pass on.</summary>
[Saved]
public class ActionMath : ActionBase
{
    public MathOperation operation;
    public ResultRounding rounding;
    public bool checkWhenGeneratingRandom; // no number comes twice until all have come
    public FrameworkEvent OnExecuted = new();
    public FrameworkEvent OnReverted = new();

    private float _firstValue;
    private float _secondValue;
    private float _result;
    private Randomizer? _randomizer;

    public enum MathOperation { Add = 0, Substract = 1, Multiply = 2, Divide = 3, Mod = 4 }

    public enum ResultRounding { None = 0, Floor = 1, Ceil = 2 }

    public override void Execute()
    {
        isOn = true;
        _result = Rounded(Compute(_firstValue, _secondValue));
        OnExecuted?.Invoke();
    }

    public override void Revert()
    {
        isOn = false;
        _result = 0;
        OnReverted?.Invoke();
    }

    public void SetOperationIndex(int index) => operation = (MathOperation)index;

    public void SetFirstValue(float value) => _firstValue = value;

    public void SetSecondValue(float value) => _secondValue = value;

    public float GetLastResult() => _result;

    /// <summary>Below <paramref name="max"/>; but a checked draw includes it, and keeps the range of its first call.</summary>
    public int GetRandom(int min, int max)
    {
        if (!checkWhenGeneratingRandom) return Chance.Range(min, max);
        _randomizer ??= new Randomizer(min, max);
        if (_randomizer.NumbersLeft < 1) _randomizer.Reset();
        return _randomizer.GetRandom();
    }

    private float Compute(float a, float b) => operation switch
    {
        MathOperation.Add => a + b,
        MathOperation.Substract => a - b,
        MathOperation.Multiply => a * b,
        MathOperation.Divide => b != 0 ? a / b : Refuse("Division by zero, result will be zero!", 0),
        MathOperation.Mod => b != 0 ? a % b : Refuse("Mod by zero, result will be zero!", 0),
        _ => Refuse($"Operation {operation} not defined!", _result),
    };

    private float Rounded(float value) => rounding switch
    {
        ResultRounding.Floor => MathF.Floor(value),
        ResultRounding.Ceil => MathF.Ceiling(value),
        _ => value,
    };

    private float Refuse(string why, float instead)
    {
        Log.Warning($"{GetType().Name} {why}", this);
        return instead;
    }
}
