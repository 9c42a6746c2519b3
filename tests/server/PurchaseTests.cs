/*
 * Runs purchases from the client's PurchaseManager against the game server, over a wire that can
 * lose or alter traffic. The constructor signs in, starts the controller, passes the age check and
 * loads the products, so a test starts ready to buy. Do runs one step and waits for its phase to
 * end; Buy and Recover chain such steps and stop at the first that fails. Books reads the server's
 * store, so the tests compare what was really credited, not what the client believes.
 */
using System;
using System.Collections;
using System.Linq;
using ONYR.Data.DataCache;
using ONYR.Libraries.Purchase;
using ONYR.Server.Storage;
using Plovak.Brova.Client.Purchase;
using Plovak.Brova.Client.Purchase.Billing;
using Plovak.Brova.Client.Runtime;
using Xunit;

namespace ONYR.Tests;

public sealed class PurchaseTests : IDisposable
{
    private const string Product = "onyr.coin_0250";

    private readonly ClientAndServer game = new();
    private readonly PurchaseManager manager;

    public PurchaseTests()
    {
        game.SignIn();
        game.World.Run(game.World.Make<PurchaseController>().Init());
        manager = PurchaseManager.Instance;
        game.World.Run(manager.FinishAgeAuthentication(1990, 4, null));
        Assert.True(Do(PurchasePhase.GetProductList, manager.RequestProductListAsync(null, null)));
        Assert.True(Do(PurchasePhase.Setup, manager.RequestProductDataAsync()));
        Assert.Contains(manager.GetProductDataList()!, product => product.product_id == Product);
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The result is read from the static PurchaseStatus, not from the step itself, so it has to be
    /// read right after the run, before another step changes it.
    /// </summary>
    private bool Do(PurchasePhase phase, IEnumerator step)
    {
        game.World.Run(Steps());
        return PurchaseStatus.GetState() == PurchaseState.Succeeded;

        IEnumerator Steps()
        {
            yield return step;
            yield return PurchaseManager.WaitForPurchaseStatusSuccessOrFailed(phase);
        }
    }

    /// <summary>
    /// Each &amp;&amp; keeps the later phases from running after a failed one. A sale is therefore
    /// finished at the store only once the server has verified it.
    /// </summary>
    private bool Buy() => Do(PurchasePhase.Purchase, manager.StartPurchaseProductAsync(Product))
        && Do(PurchasePhase.Verify, manager.VerifyPurchaseProduct()) && Do(PurchasePhase.Finalize, manager.FinishPurchaseProductsAsync());

    /// <summary>
    /// Starts with Setup in place of a purchase, then verifies whatever is still held. It also
    /// succeeds when nothing is held, which ANewStartReplacesThePurchaser relies on.
    /// </summary>
    private bool Recover() => Do(PurchasePhase.Setup, manager.RequestProductDataAsync())
        && Do(PurchasePhase.Verify, manager.MultiExecute()) && Do(PurchasePhase.Finalize, manager.FinishPurchaseProductsAsync());

    /// <summary>Paid coins, payments that the server knows, and sales that the store still holds.</summary>
    private (int Coins, int Payments, int Held) Books()
    {
        var id = UserContext.UserId;
        return game.Server.With(store =>
            (store.Find<UserPlayerStatus>(id)!.coin_data!.payment, store.All<Payment>(id).Count, store.All<StorePurchase>(id).Count));
    }

    /// <summary>
    /// Gives 2 x 3 x 2 = 12 rows: each trouble, after 0, 1 or 2 calls that go through, for 1 or 3
    /// calls in a row.
    /// </summary>
    public static TheoryData<Trouble, int, int> Troubles()
    {
        var data = new TheoryData<Trouble, int, int>();
        foreach (var trouble in new[] { Trouble.LoseRequest, Trouble.LoseAnswer })
            for (var first = 0; first < 3; first++)
                for (var count = 1; count <= 3; count += 2) data.Add(trouble, first, count);
        return data;
    }

    [Theory, MemberData(nameof(Troubles))]
    public void APaidPurchaseIsCreditedAndConsumedOnce_HoweverOftenTheNetworkFails(Trouble trouble, int first, int count)
    {
        game.World.Allow(Wire.FailedCall);
        // With first = 1 and count = 3 the queue is None, trouble, trouble, trouble: one clean
        // call, then three that fail.
        game.Wire.Next([.. Enumerable.Repeat(Trouble.None, first), .. Enumerable.Repeat(trouble, count)]);
        // A failure can come before or after the server has booked the payment. So each round
        // recovers first and buys again only if no payment is on the books; buying without that
        // check could make two payments.
        for (var isDone = Buy(); !isDone;) isDone = Recover() && (Books().Payments > 0 || Buy());
        Assert.Equal((240, 1, 0), Books());
    }

    [Fact]
    public void ANewStartReplacesThePurchaser()
    {
        game.World.Run(PurchaseController.Instance.Init());
        game.World.Frames(1);
        // Fails if the second Init leaves the earlier Purchaser beside the new one.
        Assert.Single(manager.SceneObject.GetComponents<Purchaser>());
        Assert.True(Recover() && Buy());
    }

    [Fact]
    public void ARepeatedRequestGetsTheFirstAnswerAgain()
    {
        var sale = LocalStoreApiClient.PostAsync<SaleResponseData>("buy", new BuyRequestData { product_id = Product }, null);
        game.RunWithLostAnswer(sale);
        var id = UserContext.UserId;
        // The sale was made although its answer got lost. The store must hold one sale, and the
        // client must have received that sale's order id; a repeat that sold again would break one
        // or the other.
        Assert.Equal(sale.Response.purchase!.OrderId, Assert.Single(game.Server.With(store => store.All<StorePurchase>(id))).OrderId);
    }

    [Fact]
    public void APurchaseThatTheServerDidNotSettleStaysAtTheStore()
    {
        Assert.True(Do(PurchasePhase.Purchase, manager.StartPurchaseProductAsync(Product)));
        game.Wire.Tamper = answer => answer.Headers.Remove("X-APPLICATION-HEADER");
        Assert.False(Do(PurchasePhase.Verify, manager.VerifyPurchaseProduct()));
        Assert.False(Do(PurchasePhase.Verify, manager.MultiExecute()));
        // Both ways of verifying have failed, yet the sale is still held. Were it finished here,
        // the Recover below would have nothing left to credit.
        Assert.True(manager.HasTransactions());
        game.Wire.Tamper = null;
        Assert.True(Recover());
        Assert.Equal((240, 1, 0), Books());
    }

    [Fact]
    public void AnInventedSaleIsNotCredited()
    {
        game.World.Expect("The store didn't sign this.");
        game.World.Expect("There is no purchase to verify.");
        // The product is a real one, so it is the signature that has to give the sale away.
        var call = PurchaseApiClient.Execute(new() { signed_data = $$"""{"ProductId":"{{Product}}","OrderId":"1"}""", signature = "AAAA" },
            null, _ => false);
        game.World.Run(call);
        Assert.False(call.Succeeded);
        Assert.False(Do(PurchasePhase.Verify, manager.VerifyPurchaseProduct()));
        Assert.Equal((0, 0, 0), Books());
    }
}
