namespace Framework.Custom;

/// <summary>A lock that opens once its keys were pressed in the right order. Each key sends it one character.</summary>
[Saved]
public class CipherLock : Prop
{
    private const char NOT_ENTERED = '0';

    public string cipherCode = "";
    public bool autoResetCode = true; // a wrong code is cleared at once
    public bool autoCheckCipher = true; // with the last character
    public FrameworkEvent OnUnlock = new();
    public FrameworkEvent OnLock = new();
    // Before the character counts.
    public FrameworkEvent OnInsertedCorrectKey = new();
    public FrameworkEvent OnInsertedIncorrectKey = new();

    /// <summary>As long as the code: what was entered so far, then zeros.</summary>
    [NotSaved] public string insertedCipher = "";

    /// <summary>How many characters were entered.</summary>
    [NotSaved] public int counter;

    protected override void Start() => SetCipherCodeLength();

    public void SetCipher(string code)
    {
        if (string.IsNullOrEmpty(code) || counter >= cipherCode.Length) return;
        (code[0] == cipherCode[counter] ? OnInsertedCorrectKey : OnInsertedIncorrectKey).Invoke();
        insertedCipher = $"{insertedCipher[..counter]}{code[0]}{insertedCipher[(counter + 1)..]}";
        counter++;
        if (autoCheckCipher && counter == cipherCode.Length) CheckCipher();
    }

    public void CheckCipher()
    {
        if (insertedCipher == cipherCode) Unlock();
        else Lock();
    }

    public void Unlock() => OnUnlock.Invoke();

    public void Lock()
    {
        OnLock.Invoke();
        if (autoResetCode) ResetCipher();
    }

    public void ResetCipher()
    {
        SetCipherCodeLength();
        counter = 0;
    }

    public void SetCipherCodeLength() => insertedCipher = new string(NOT_ENTERED, cipherCode.Length);
}
