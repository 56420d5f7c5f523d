namespace Framework.Custom;

/// <summary>A lock with one key for each character. It opens once the keys were pressed in the order of its code.</summary>
[Saved]
public class CipherLock : Prop
{
    private const char NOT_ENTERED = '0';

    public string cipherCode = "";
    public bool autoResetCode = true; // whether a wrong code is cleared at once
    public bool autoCheckCipher = true; // whether the code is checked as soon as its last character is entered
    public FrameworkEvent OnUnlock = new();
    public FrameworkEvent OnLock = new(); // raised for a wrong code

    // One of these is raised for each character. Content then asks `counter` which place of the code the character is for, from 0.
    public FrameworkEvent OnInsertedCorrectKey = new();
    public FrameworkEvent OnInsertedIncorrectKey = new();

    /// <summary>The characters that were entered so far, filled up with zeros to the length of the code.</summary>
    [NotSaved] public string insertedCipher = "";

    /// <summary>How many characters were entered.</summary>
    [NotSaved] public int counter;

    protected override void Start() => SetCipherCodeLength();

    /// <summary>Enters a character. Nothing happens once as many were entered as the code has.</summary>
    /// <param name="code">Only the first character of this text counts.</param>
    public void SetCipher(string code)
    {
        if (string.IsNullOrEmpty(code) || counter >= cipherCode.Length) return;
        char entered = code[0];
        bool isCorrect = entered == cipherCode[counter];
        if (isCorrect) OnInsertedCorrectKey.Invoke();
        else OnInsertedIncorrectKey.Invoke();

        string before = insertedCipher[..counter];
        string after = insertedCipher[(counter + 1)..];
        insertedCipher = $"{before}{entered}{after}";
        counter++;
        if (autoCheckCipher && counter == cipherCode.Length) CheckCipher();
    }

    /// <summary>Opens the lock if the code was entered, and otherwise reports a wrong code.</summary>
    public void CheckCipher()
    {
        if (insertedCipher == cipherCode) Unlock();
        else Lock();
    }

    public void Unlock() => OnUnlock.Invoke();

    /// <summary>Reports a wrong code.</summary>
    public void Lock()
    {
        OnLock.Invoke();
        if (autoResetCode) ResetCipher();
    }

    /// <summary>Forgets all characters that were entered.</summary>
    public void ResetCipher()
    {
        SetCipherCodeLength();
        counter = 0;
    }

    /// <summary>Fills the entered text with zeros, as many as the code has characters.</summary>
    public void SetCipherCodeLength() => insertedCipher = new string(NOT_ENTERED, cipherCode.Length);
}
