namespace Framework.Actions;

/// <summary>
/// Calculates with two numbers, for content that passes the result on to another component. Besides, it can draw random numbers, as a toy
/// die does.
/// </summary>
[Saved]
public class ActionMath : ActionBase
{
    public MathOperation operation;
    public ResultRounding rounding;
    public bool checkWhenGeneratingRandom; // whether no random number is repeated until all others have come
    public FrameworkEvent OnExecuted = new();
    public FrameworkEvent OnReverted = new();

    private float _firstValue;
    private float _secondValue;
    private float _result;
    private Randomizer? _randomizer; // draws the numbers that don't repeat; null before the first one

    /// <summary>What is calculated. The numbers are saved, and so is the misspelt name.</summary>
    public enum MathOperation { Add = 0, Substract = 1, Multiply = 2, Divide = 3, Mod = 4 }

    /// <summary>How the result is rounded. The numbers are saved.</summary>
    public enum ResultRounding { None = 0, Floor = 1, Ceil = 2 }

    /// <summary>Calculates the result. <see cref="GetLastResult"/> returns it.</summary>
    public override void Execute()
    {
        isOn = true;
        _result = Round(Calculate(_firstValue, _secondValue));
        OnExecuted?.Invoke();
    }

    /// <summary>Sets the result to 0.</summary>
    public override void Revert()
    {
        isOn = false;
        _result = 0;
        OnReverted?.Invoke();
    }

    /// <param name="index">The number of a <see cref="MathOperation"/>.</param>
    public void SetOperationIndex(int index) => operation = (MathOperation)index;

    public void SetFirstValue(float value) => _firstValue = value;

    public void SetSecondValue(float value) => _secondValue = value;

    public float GetLastResult() => _result;

    /// <summary>
    /// Draws a random number, which is no result of the action. If numbers aren't to be repeated, the bounds of the first call hold for all
    /// later ones.
    /// </summary>
    /// <param name="max">The largest number if numbers aren't to be repeated. Otherwise, the first one that is too large.</param>
    public int GetRandom(int min, int max) => checkWhenGeneratingRandom ? DrawWithoutRepeating(min, max) : Chance.Range(min, max);

    private int DrawWithoutRepeating(int min, int max)
    {
        _randomizer ??= new Randomizer(min, max);
        if (_randomizer.NumbersLeft < 1) _randomizer.Reset();
        return _randomizer.GetRandom();
    }

    /// <returns>The sum, the difference and so on. Dividing by 0 gives 0, and an unknown operation the last result.</returns>
    private float Calculate(float a, float b)
    {
        switch (operation)
        {
            case MathOperation.Add: return a + b;
            case MathOperation.Substract: return a - b;
            case MathOperation.Multiply: return a * b;
            case MathOperation.Divide when b != 0: return a / b;
            case MathOperation.Mod when b != 0: return a % b;
            case MathOperation.Divide:
                Log.Warning($"{GetType().Name} Division by zero, result will be zero!", this);
                return 0;
            case MathOperation.Mod:
                Log.Warning($"{GetType().Name} Mod by zero, result will be zero!", this);
                return 0;
            default:
                Log.Warning($"{GetType().Name} Operation {operation} not defined!", this);
                return _result;
        }
    }

    private float Round(float value) => rounding switch
    {
        ResultRounding.Floor => MathF.Floor(value),
        ResultRounding.Ceil => MathF.Ceiling(value),
        _ => value,
    };
}
