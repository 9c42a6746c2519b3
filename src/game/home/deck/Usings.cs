global using ONYR.Data.WebAPI.Deck;
global using ONYR.Data.WebAPI.Deck.Request;
global using ONYR.Data.WebAPI.Deck.Response;
