namespace Kelvo.Service.Content;

/// <summary>new_account.json: what somebody who has never played gets.</summary>
/// <param name="Wallet">Only what is above 0.</param>
/// <param name="Items">One instance of each, with its properties.</param>
record NewAccount(Dictionary<string, int> Wallet, Dictionary<string, Dictionary<string, string>> Items);
