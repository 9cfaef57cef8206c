namespace Kelvo.Tests.Play;

/// <summary>What somebody who has never played before gets and pays.</summary>
static class Newcomer
{
    public const int Cash = 5_000;
    public const int CashWithFirstProwler = Cash + CashOfStarterCase - PriceOfFirstProwler;
    const int CashOfStarterCase = 3_000;
    const int PriceOfFirstProwler = 1_000;
}
