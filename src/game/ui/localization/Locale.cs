namespace Core.Localization;

/// <summary>The languages of the game. Their names are what is stored and logged.</summary>
public enum Locale
{
    RU = 0,
    EN = 1,
    DE = 2,
    ES = 3,
    FR = 4,
    PT = 5,
    JA = 6,
    KO = 7,
    ZH = 8,
    IT = 9,
    AR = 10,
}
