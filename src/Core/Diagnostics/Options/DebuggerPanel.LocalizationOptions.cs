using System.ComponentModel;
using LanguageLocalization;

namespace Framework.Diagnostics;

public partial class DebuggerPanel
{
    /// <summary>The language that a developer wants to see.</summary>
    public class LocalizationOptions
    {
        private Language _targetLanguage;

        /// <summary>Whoever looks at it has the game speak it: a new choice counts from the next look on.</summary>
        [Category("Target Language")]
        public Language TargetLanguage
        {
            get
            {
                Localization.Instance?.TrySelectLanguage(_targetLanguage);
                return _targetLanguage;
            }
            set => _targetLanguage = value;
        }
    }
}
